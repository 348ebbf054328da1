/** Reports whether the browser is online, at once and at each change. Returns what ends the reports. */
export function watchConnectivity(report: (connected: boolean | null) => void): () => void {
  const reportNow = () => report(navigator.onLine);
  window.addEventListener('online', reportNow);
  window.addEventListener('offline', reportNow);
  reportNow();
  return () => {
    window.removeEventListener('online', reportNow);
    window.removeEventListener('offline', reportNow);
  };
}
