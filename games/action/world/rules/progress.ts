import { GameData } from '../data/GameData';

/** The tasks end at 10; `taskPro` goes one further when all of them are open and the last is won. */
const LAST_TASK_ID = 11;
/** Winning this task unlocks free play. */
const UNLOCKS_BREAK_MODE = 2;

/** Opens a task in the level list. `taskPro` never falls. */
export function unlockTask(id: number): void {
  const data = GameData.instance;
  data.taskDic[id] = true;
  data.taskPro = Math.max(id, data.taskPro);
  GameData.SaveToDisk();
}

/** The first win of a task opens the lowest task that is still locked. */
export function winTask(id: number): void {
  const data = GameData.instance;
  if (data.wonTasks.includes(id)) return;
  data.wonTasks.push(id);
  if (id === UNLOCKS_BREAK_MODE) data.lockBreak = false;
  let next = 1;
  while (data.taskDic[next]) next++;
  if (next <= LAST_TASK_ID) unlockTask(next);
  else GameData.SaveToDisk();
}
