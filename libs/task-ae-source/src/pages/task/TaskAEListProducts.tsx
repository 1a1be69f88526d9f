import { useNavigation } from '@mobile/feature-kit';
import { useCallback } from 'react';
import { AEComponentListProducts } from '../../components/AEComponentListProducts';
import { Deadline } from '../../components/Deadline';

/** What the user has to count or to review in one section. */
export function TaskAEListProducts() {
  const { push } = useNavigation();
  return (
    <AEComponentListProducts
      filterPath="/task/ae/filter"
      eventPrefix="TAREF_AE_PROD"
      open={useCallback(() => push('/task/ae/detail'), [push])}
      notice={<Deadline />}
    />
  );
}
