/** The camera's picture lies behind the web page, which has to let it through. */
export function letCameraShowThrough(on: boolean): void {
  const { body } = document;
  body.style.background = on ? 'transparent' : '';
  // Style sheets go by this attribute. They can't go by the style above, which each browser engine words differently.
  body.toggleAttribute('data-see-through', on);
}
