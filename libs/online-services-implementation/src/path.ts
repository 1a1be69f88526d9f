export const path = '/online-services';
