/** What Android's web views lack before version 105. Only those load this file. */
import 'core-js/es/array/at';
import 'core-js/es/object/has-own';
import { applyHasRules } from './has-rules';

applyHasRules().catch(console.error);
