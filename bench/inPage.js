/* Loaded into the pages that are measured. */

/** Resolves with the time at which something that matches has been painted and no busy overlay is left. */
globalThis.whenPainted = (selector) =>
  new Promise((resolve) => {
    const look = () => {
      if (!document.querySelector(selector) || document.querySelector('[aria-label="Loading"]')) return;
      watch.disconnect();
      requestAnimationFrame(() => setTimeout(() => resolve(performance.now())));
    };
    const watch = new MutationObserver(look);
    watch.observe(document, { childList: true, subtree: true });
    look();
  });

/** When the first screen stood there, counted from the start of the page. */
globalThis.firstPainted = whenPainted('[role=heading], [role=button]');

/** Starts to wait for a keystroke; `typed` is then the time that the page takes over it, its layout included. */
globalThis.expectKey = () => {
  globalThis.typed = new Promise((resolve) => {
    const start = ({ timeStamp }) =>
      setTimeout(() => {
        document.body.getBoundingClientRect();
        resolve(performance.now() - timeStamp);
      });
    addEventListener('beforeinput', start, { capture: true, once: true });
  });
};
