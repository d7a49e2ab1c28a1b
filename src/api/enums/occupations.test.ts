/*
 * Guards the app's job and industry lists against drifting away from the package they are built
 * on. The first test compares all job codes at once; the second compares list by list and counts
 * the member names that differ.
 */
import * as vocabulary from 'domain_vocabulary';
import * as occupations from './occupations';

/**
 * Industries aren't job titles, so they are taken out. Everything else that the module exports
 * counts as a job list.
 */
const { UserTypeOfBusiness, ...jobs } = occupations;
const theirs = { ...vocabulary };

it('contains the same job codes as the package `domain_vocabulary`', () => {
  const codes = Object.values(jobs).flatMap((list): string[] => Object.values(list));
  // The 36 lists hold 1203 codes but just 923 different ones, because a title can be in several
  // lists. The next line compares the repeats as well.
  expect([Object.keys(jobs).length, codes.length, new Set(codes).size]).toEqual([36, 1203, 923]);
  expect([...vocabulary.JOB_TITLES].sort()).toEqual(codes.sort());
});

it('uses the codes of `domain_vocabulary` even for the 24 job titles and industries that the app names differently', () => {
  const lists = (Object.keys(jobs) as (keyof typeof jobs)[]).map(
    (name) => [jobs[name], theirs[name]] as const,
  );
  const renamed = [...lists, [UserTypeOfBusiness, vocabulary.TypeOfBusiness] as const].flatMap(
    ([here, there]) => {
      // The order counts here: both lists must have the same codes in the same sequence, whatever
      // their members are called.
      expect(Object.values(here)).toEqual(Object.values(there));
      return Object.keys(here).filter((name) => !(name in there));
    },
  );
  expect(renamed).toHaveLength(24);
  expect(occupations.MedicalAndHealthJobs.EmtorParamedic).toBe(
    vocabulary.MedicalAndHealthJobs.EMTOrParamedic,
  );
  expect(UserTypeOfBusiness.FinanceAndFintech).toBe(vocabulary.TypeOfBusiness.FinanceAndFinTech);
});
