/** What members tell about themselves: the stored code and its label, in the order shown. */

export const AGE_OPTIONS: Record<string, string> = {
  'under-18': 'Under 18',
  '18-24': '18-24',
  '25-34': '25-34',
  '35-44': '35-44',
  '45-54': '45-54',
  '55-65': '55-65',
  '65+': '65+',
};

/**
 * The order holds because no code is a plain whole number: JavaScript moves such keys to the front
 * of an object.
 */
export const GENDER_OPTIONS: Record<string, string> = {
  male: 'Male',
  female: 'Female',
  other: 'Other',
  'prefer-not-to-say': 'Prefer not to say',
};

/**
 * Labels can be reworded freely, but renaming a code leaves answers stored under the old one
 * without a label.
 */
export const EDUCATION_OPTIONS: Record<string, string> = {
  'no-schooling': 'No schooling completed',
  'elementary-school': 'Elementary school',
  'high-school': 'High school',
  bachelors: "Bachelor's degree",
  masters: "Master's degree",
  doctorate: 'Doctorate degree',
};

/**
 * A lookup is typed as a string for any code, yet gives undefined for one that isn't listed.
 */
export const OCCUPATION_OPTIONS: Record<string, string> = {
  student: 'Student',
  'low-employee': 'Low employee',
  'middle-employee': 'Middle employee',
  'top-management': 'Top management',
  creative: 'Creative',
  'start-up-founder': 'Start-up founder',
  'business-owner': 'Business owner',
  retired: 'Retired',
  unemployed: 'Unemployed',
};

/**
 * The codes are the texts 'yes' and 'no', not booleans.
 */
export const FAMILIAR_WITH_KELO_OPTIONS: Record<string, string> = {
  yes: 'Yes, I know a lot about Kelo',
  'a-little': "A little, heard of Kelo but don't know a lot",
  no: 'No, have never heard of Kelo before',
};
