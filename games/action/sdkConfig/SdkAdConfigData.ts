import '#sdk/config/SdkAdConfigData';

Object.assign(globalThis, { kuaishouGameVersion: 6 });
