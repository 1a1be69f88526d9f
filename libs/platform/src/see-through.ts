/** The camera's picture lies behind the web page, which has to let it through. */
export function letCameraShowThrough(on: boolean): void {
  document.body.style.background = on ? 'transparent' : '';
}
