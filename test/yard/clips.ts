import { stage, startStage } from '#engine';
import { MovieClip } from '../../games/action/framework/ui/clips/MovieClip';
import { LoaderEx } from '../../games/action/framework/ui/LoaderEx';

/** One clip that plays on and one in a loader, both from the package beside this page. A click gives both back, or shows them again. */
async function start(): Promise<void> {
  document.head.append(Object.assign(document.createElement('base'), { href: '/yard/clips/' }));
  await startStage({ width: 720, height: 1280 });
  const loader = stage.add(Object.assign(new LoaderEx(), { x: 260, y: 700 }));
  const toggle = (): void => {
    if (MovieClip.handNum.has('star')) {
      loader.urlAndClearLast = '';
      MovieClip.clearAllMcByType('star');
      return;
    }
    MovieClip.getMcByType('star', (clip) => stage.add(Object.assign(clip, { x: 360, y: 400 })));
    loader.setUrlByPack('star', 'starAni');
  };
  toggle();
  stage.on('press', toggle);
  Object.assign(window, { stage, MovieClip });
}

void start();
