/** Stands for a game with the SDK: notes what the loader had put in place before it ran. */
window.found = { orientation: window.screenOrientation, hosts: Object.keys(window.quvoAd ?? {}) };
document.body.insertAdjacentHTML('beforeend', '<h1>stub</h1>');
