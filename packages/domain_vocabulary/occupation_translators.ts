import type { ReceivedCode } from './enumeration';
import { industryOf } from './industries';
import { titleOfCode } from './titles';
import { EmploymentType, SourceOfIncome } from './user';

const isOneOf = (codes: Record<string, string>, code: ReceivedCode): code is string =>
  !!code && Object.values(codes).includes(code);

export class UserEmploymentTypeTranslator {
  translate(code: ReceivedCode) {
    return isOneOf(EmploymentType, code) ? titleOfCode(code) : undefined;
  }
}

export class UserSourceOfIncomeTranslator {
  translate(code: ReceivedCode) {
    if (code === SourceOfIncome.Inheritance) return 'Inheritance';
    if (code === SourceOfIncome.PartTimeJob) return 'Part-time Job';
    return isOneOf(SourceOfIncome, code) ? titleOfCode(code) : undefined;
  }
}

export class UserTypeOfBusinessTranslator {
  /** Returns the English title of an industry. Returns an unknown code unchanged. */
  translate<T extends ReceivedCode>(code: T) {
    return industryOf(code)?.label ?? code;
  }
}
