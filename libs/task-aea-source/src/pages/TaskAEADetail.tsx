import { Navigate } from 'react-router-dom';
import AEAComponentDetail from '../components/AEAComponentDetail';
import { useTaskAEA } from '../contexts/AEAProvider';

export function TaskAEADetail() {
  const { store, place, selectTask, product, productLoading, loadProduct } = useTaskAEA();
  // The browser has loaded the page anew: no task is open any more.
  if (!selectTask) return <Navigate to={place.path} replace />;
  return <AEAComponentDetail {...{ store, selectTask, product, productLoading, loadProduct }} />;
}
