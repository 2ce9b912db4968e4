// Shows a message when `#close` is clicked and holds back the click's default action; without that
// element nothing happens.
document.querySelector('#close')?.addEventListener('click', (event) => {
  alert('关闭插屏');
  event.preventDefault();
});
