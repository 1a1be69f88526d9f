import { expect, test } from 'vitest';
import * as library from './index';

const NAMES = `
  APP_ORIGIN ActiveDirectoryClient AlertTimeLeft AuditPriceClient AuditsSettingsClient AuthClient
  BIClient CameraShot DEFAULT_STOCK_LOCATION DefaultProductImage DizezuvuProductClient DonnationsClient
  ELCMPriceType EXClient FieldValidation FioriClient FirebaseClient
  GoogleAnalytics GoogleCrashlytics HeaderProduct HeaderSectionProductList HttpClient
  IMUHHistory InjectorClient LineChart MODULES_STATUS ManageDBClient
  MaterialClient MerchandiseReceiptClient MinimumStockClient ModalJustifyRadioSelectOne ModalRadioSelectOne
  MonitoringClient NotFound OrderStoreClient PERMISSIONS PricefyClient
  ProductItem ProtocolGenerationClient QidClient SectionButton SecurityClient
  SettingsClient StorageClient StoreClient TASK_STATUS TaskSettingsClient
  TasksClient UserClient UserDiscountClient ValidateNFeClient ValidityBrigadeClient
  VeqClient addLeftZeroes capitalize flagsMap float2weight
  formatDate formatInputNumber generateHash getProductCodeFromPriceTag initialTaskFilter
  limitWeightLength number2Currency origin2Desc sleep splitterList
  taskExpire unit2Measurement validarCNPJ validarCPF
`;

test('features find every shared name here, and no other', () => {
  expect(Object.keys(library).sort()).toEqual(NAMES.trim().split(/\s+/).sort());
});
