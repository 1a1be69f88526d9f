/** What the sales services want every request to carry. */
export const headerParam = (getToken: () => string) => ({
  headers: {
    'Content-Type': 'application/json',
    AccessControlAllowOrigin: '*',
    Authorization: `Bearer ${getToken()}`,
  },
});
