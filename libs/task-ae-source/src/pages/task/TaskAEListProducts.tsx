import { AEComponentListProducts } from '../../components/AEComponentListProducts';
import { Deadline } from '../../components/Deadline';

/** What the user has to count or to review in one section. */
export const TaskAEListProducts = () => (
  <AEComponentListProducts path="/task/ae" eventPrefix="TAREF_AE" notice={<Deadline />} />
);
