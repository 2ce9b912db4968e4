type TimerId = ReturnType<typeof setTimeout>;

/** Timers of the page that can be ended together. */
export class ScheduleUtils {
  private readonly waiting = new Set<TimerId>();
  private readonly repeating = new Set<TimerId>();

  once(call: () => void, ms: number): TimerId {
    const id = setTimeout(() => {
      this.waiting.delete(id);
      call();
    }, ms);
    this.waiting.add(id);
    return id;
  }

  stopOnce(id: TimerId): void {
    clearTimeout(id);
    this.waiting.delete(id);
  }

  stopAllOnce(): void {
    for (const id of this.waiting) this.stopOnce(id);
  }

  interval(call: () => void, ms: number): TimerId {
    const id = setInterval(call, ms);
    this.repeating.add(id);
    return id;
  }

  stopInterval(id: TimerId): void {
    clearInterval(id);
    this.repeating.delete(id);
  }

  stopAllInterval(): void {
    for (const id of this.repeating) this.stopInterval(id);
  }
}
