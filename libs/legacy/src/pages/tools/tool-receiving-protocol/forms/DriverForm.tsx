import type { PageStore } from '../page-store';
import { DriverIdentity, PlateField } from './DriverFields';
import { generateProtocol } from './generate-protocol';
import { ProtocolForm } from './ProtocolForm';

/** Asks who drives the truck, before its protocol is made. */
export const DriverForm = ({ page }: { page: PageStore }) => (
  <ProtocolForm page={page} onConfirm={() => generateProtocol(page)}>
    <DriverIdentity page={page} />
    <PlateField page={page} dropsDashes />
  </ProtocolForm>
);
