import { Navigate } from 'react-router-dom';
import AEAComponentDetail from '../components/AEAComponentDetail';
import { useTaskAEA } from '../contexts/AEAProvider';

export function TaskAEADetail() {
  const { store, area, selectTask, product, productLoading, loadProduct } = useTaskAEA();
  // After a reload no task is open.
  if (!selectTask) return <Navigate to={area.path} replace />;
  return <AEAComponentDetail {...{ store, selectTask, product, productLoading, loadProduct }} />;
}
