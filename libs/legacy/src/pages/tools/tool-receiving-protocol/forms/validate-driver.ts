import { FieldValidation } from '@mobile/ondra-br-common-components';
import type { DriverMarks, PageState } from '../page-store';

type Driver = Pick<PageState['driverData'], 'cpf' | 'name' | 'board'>;

/**
 * Marks what is wrong with a driver's data, so that the user mends one thing after the other: the name is only checked
 * once the CPF is right, and the form of the plate once both are.
 * @param hasFullName a further rule for the name, which only the making of a protocol has
 */
export function validateDriver(
  { cpf, name, board }: Driver,
  hasFullName: (name: string) => boolean = () => true,
): DriverMarks {
  const isCpfWrong = cpf.length !== 11 || !FieldValidation.isValidCPF(cpf);
  const isName = FieldValidation.withoutNumbers(name) && hasFullName(name);
  const isNameWrong = !isCpfWrong && !isName;
  const areOthersValid = !isCpfWrong && !isNameWrong;
  const isPlateWrong =
    board.length !== 7 || (areOthersValid && !FieldValidation.isValidVehiclePlate(board));
  return { validateCpf: isCpfWrong, validateName: isNameWrong, validateBoard: isPlateWrong };
}

/** At least two words of two letters. */
export const isFullName = (name: string): boolean => FieldValidation.validateWords(name, 2, 2);

export const hasNoErrors = (marks: DriverMarks): boolean => !Object.values(marks).some(Boolean);
