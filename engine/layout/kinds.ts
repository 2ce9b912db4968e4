import { BitmapLabel } from '../node/BitmapLabel';
import { Button } from '../node/Button';
import { Image } from '../node/Image';
import { Label } from '../node/Label';
import { List } from '../node/List';
import { Node } from '../node/Node';
import { Panel } from '../node/Panel';
import { ProgressBar } from '../node/ProgressBar';
import { SafeArea } from '../node/SafeArea';
import { Slider } from '../node/Slider';
import { TextInput } from '../node/TextInput';
import { Toggle } from '../node/Toggle';
import { Screen, View } from './Screen';
import type { LayoutKind } from './schema';

/** Which class each kind of a layout becomes. */
export const nodeKinds: Partial<Record<LayoutKind, new () => Node>> = {
  Screen,
  View,
  Node,
  Image,
  Label,
  BitmapLabel,
  Button,
  Panel,
  List,
  ProgressBar,
  SafeArea,
  Slider,
  Toggle,
  TextInput,
};
