import { createModule, lazyComponent } from '@mobile/feature-kit';

/** Alerts about online orders that lacked a product (`are`). The summary shows their screens, too. */
const ruptureModule = createModule({
  path: '/task/are',
  load: () => import('./Flow'),
  shared: {
    ProductDetail: lazyComponent(() => import('./components/AREComponentDetail')),
    ListEcommerce: lazyComponent(() => import('./components/AREComponentListEcommerce')),
  },
});

export default ruptureModule;
export const { Flow } = ruptureModule;
