import { registerClass } from '#engine';
import { MovieClipEx } from './clips/MovieClipEx';
import { LoaderEx } from './LoaderEx';
import { ViewEx } from './ViewEx';

/** The framework's own kinds of nodes. Once this is imported, layouts may name them: `"runtime": "LoaderEx"`. */
export const FGuiClassEx = { ViewEx, LoaderEx, MovieClipEx };

for (const [name, kind] of Object.entries(FGuiClassEx)) registerClass(name, kind);
