/** Sets up the command queue that the outside analytics tag works off once it is there. */
window.analyticsCommands ??= [];
window.analytics = (...command) => window.analyticsCommands?.push(command);
window.analytics('loaded', new Date());
window.analytics('property', document.currentScript?.dataset.property);

export {};
