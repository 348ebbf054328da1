/** The one function of react-dom that the app calls itself; the package brings no types. */
declare module 'react-dom' {
  export function createPortal(
    children: import('react').ReactNode,
    container: Element,
  ): import('react').ReactPortal;
}
