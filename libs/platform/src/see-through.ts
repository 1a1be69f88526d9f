/** The camera's picture lies behind the web page, which has to let it through. */
export function letCameraShowThrough(on: boolean): void {
  const { body } = document;
  body.style.background = on ? 'transparent' : '';
  // Style sheets go by this attribute. Each browser engine writes the style above down in its own words.
  body.toggleAttribute('data-see-through', on);
}
