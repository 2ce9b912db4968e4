/**
 * The hybrid platform's page script, as the stand-in phone supplies it. It is the one door from a page to its phone:
 * `hybrid.exec(success, error, service, action, args)`, and the event "device-ready" on the document.
 */
(() => {
  const ready = () => document.dispatchEvent(new Event('device-ready'));

  window.hybrid = {
    id: 'browser',
    version: '1.0.0',
    exec(success, error, service, action, args) {
      const phone = window.parent !== window && window.parent.phone;
      if (phone && service === 'Device') phone.receive(action, args, success, error);
      else error(phone ? `no service ${service}` : 'this page is not in a phone');
    },
  };

  // Later scripts of the page register for the event first.
  if (document.readyState === 'complete') setTimeout(ready);
  else window.addEventListener('load', () => setTimeout(ready));
})();
