import { MovieClipEx } from './clips/MovieClipEx';
import { LoaderEx } from './LoaderEx';
import { ViewEx } from './ViewEx';

/** The framework's own kinds of nodes. `ZNStart` registers them, so layouts may name them: `"runtime": "LoaderEx"`. */
export const FGuiClassEx = { ViewEx, LoaderEx, MovieClipEx };
