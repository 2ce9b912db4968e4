/** What the supplied engine build offers to this page. */
export interface GameInstance {
  sendMessage(object: string, method: string, value?: unknown): void;
  setFullscreen(on: boolean): void;
}

export interface EngineConfiguration {
  dataFile: string;
  frameworkScript: string;
  codeModule: string;
  streamedAssets: string;
  companyName: string;
  productName: string;
  productVersion: string;
  showBanner: (message: string, type: string) => void;
}

declare global {
  interface Window {
    /** Defined by the loader script. */
    createGameInstance(
      canvas: HTMLCanvasElement,
      configuration: EngineConfiguration,
      onProgress: (fraction: number) => void,
    ): Promise<GameInstance>;
    /** Unset while the engine loads. */
    gameInstance?: GameInstance;
  }
}
