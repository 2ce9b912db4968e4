import { hostedBridge } from '../../lib/bridge';

Object.assign(window, hostedBridge);
