import { createFlow } from '@mobile/feature-kit';
import { createElement, type ReactNode } from 'react';
import { DCProvider } from './home/DCProvider';
import { SelectIndicatorPage } from './home/SelectIndicatorPage';
import { StatusPage as DigitalOrdersPage } from './home/StatusPage';
import { NfListPage } from './nf-trans/NfListPage';
import { NfTransFilterPage } from './nf-trans/NfTransFilterPage';
import { NfTransPage } from './nf-trans/NfTransPage';
import { NfTransProvider } from './nf-trans/use-nf-trans';
import { FiltersPageOcup } from './ocup-cd/FiltersPageOcup';
import { OcupCdDetailPage } from './ocup-cd/OcupCdDetailPage';
import { OcupCdProvider } from './ocup-cd/use-ocup-cd';
import { OtsDetailPage } from './ots/OtsDetailPage';
import { OtsPage } from './ots/OtsPage';
import { OtsProvider } from './ots/use-ots';
import { VehicleScheduleProvider } from './vehicle-scheduling/use-vehicle-schedule';
import { VehicleScheduleDetailPage } from './vehicle-scheduling/VehicleScheduleDetailPage';
import { VehicleScheduleFilterPage } from './vehicle-scheduling/VehicleScheduleFilterPage';
import { VehicleSchedulePage } from './vehicle-scheduling/VehicleSchedulePage';
import { FiltersPage as VolumeFiltersPage } from './vol-pending/FiltersPage';
import { RegionPage } from './vol-pending/RegionPage';
import { StoresPage } from './vol-pending/StoresPage';
import { VolumePendingProvider } from './vol-pending/use-volume-pending';
import { VolumePendingPage } from './vol-pending/VolumePendingPage';

const providers = [
  DCProvider,
  OcupCdProvider,
  OtsProvider,
  NfTransProvider,
  VolumePendingProvider,
  VehicleScheduleProvider,
];

/** All indicators load when the module opens: the service needs long to count. */
const Provider = ({ children }: { children: ReactNode }) =>
  providers.reduceRight<ReactNode>((inner, Outer) => createElement(Outer, null, inner), children);

export default createFlow({
  path: '/distribution-center',
  Provider,
  routes: {
    '': SelectIndicatorPage,
    '/ocup-cd': OcupCdDetailPage,
    '/ocup-cd/filters': FiltersPageOcup,
    '/digital-order': DigitalOrdersPage, // a placeholder
    '/ots': OtsPage,
    '/ots/detail': OtsDetailPage,
    '/nf-trans': NfTransPage,
    '/nf-trans/filter': NfTransFilterPage,
    '/nf-trans/detail': NfListPage,
    '/filters': VolumeFiltersPage, // of "/vol-pending" alone
    '/vol-pending': VolumePendingPage,
    '/vol-pending/region': RegionPage,
    '/vol-pending/store': StoresPage,
    '/vehicle-scheduling': VehicleSchedulePage,
    '/vehicle-scheduling/detail': VehicleScheduleDetailPage,
    '/vehicle-scheduling/filter': VehicleScheduleFilterPage,
  },
});
