/** What every request to a sales service carries. */
export const headerParam = (getToken: () => string) => ({
  headers: {
    'Content-Type': 'application/json',
    AccessControlAllowOrigin: '*',
    Authorization: `Bearer ${getToken()}`,
  },
});
