import { loading } from './overlay';
import { snackbar } from './snackbar';

/** Notices and the blocking overlay, from anywhere in the app, React or not. */
export const Api = { snackbar, loading };
