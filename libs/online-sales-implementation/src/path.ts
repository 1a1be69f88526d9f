export const path = '/online-sales';
