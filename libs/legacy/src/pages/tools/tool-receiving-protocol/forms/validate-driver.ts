import { FieldValidation } from '@mobile/ondra-br-common-components';
import type { DriverMarks, PageState } from '../page-store';

type Driver = Pick<PageState['driverData'], 'cpf' | 'name' | 'board'>;

/**
 * Marks what is wrong with a driver's data, so that the user mends one thing after the other: the name, which has no
 * digits, is only checked once the CPF is right, and the form of the plate once both are.
 * @param needsFullName only the making of a protocol asks for it
 */
export function validateDriver(
  { cpf, name, board: plate }: Driver,
  { needsFullName = false } = {},
): DriverMarks {
  const isCpfWrong = cpf.length !== 11 || !FieldValidation.isValidCPF(cpf);
  const isName = FieldValidation.withoutNumbers(name) && (!needsFullName || isFullName(name));
  const isNameWrong = !isCpfWrong && !isName;
  const areOthersValid = !isCpfWrong && !isNameWrong;
  const isPlateWrong =
    plate.length !== 7 || (areOthersValid && !FieldValidation.isValidVehiclePlate(plate));
  return { validateCpf: isCpfWrong, validateName: isNameWrong, validateBoard: isPlateWrong };
}

/** At least two words of two letters. Phone keyboards add a blank to a name that the user picks. */
const isFullName = (name: string): boolean => FieldValidation.validateWords(name.trim(), 2, 2);

export const hasNoErrors = (marks: DriverMarks): boolean => !Object.values(marks).some(Boolean);
