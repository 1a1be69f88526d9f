/** Where the module lives. */
export const path = '/online-services';
