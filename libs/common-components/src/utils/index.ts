export { addLeftZeroes } from './add-left-zeroes';
export { capitalize } from './capitalize';
export { APP_ORIGIN, DEFAULT_STOCK_LOCATION } from './erp-codes';
export { FieldValidation } from './field-validation';
export { flagsMap } from './flags-map';
export { float2weight } from './float-to-weight';
export { formatInputNumber } from './format-input-number';
export { generateHash } from './generate-hash';
export { limitWeightLength } from './limit-weight-length';
export { MODULES_STATUS, TASK_STATUS } from './module-status';
export { number2Currency } from './number-to-currency';
export { origin2Desc } from './origin-to-desc';
export { getProductCodeFromPriceTag } from './price-tag';
export { sleep } from './sleep';
export { splitterList } from './splitter-list'; // cuts lists into slices
export { taskExpire } from './task-expire';
export { unit2Measurement } from './unit-to-measurement';
export { validarCNPJ } from './validar-cnpj';
export { validarCPF } from './validar-cpf';
