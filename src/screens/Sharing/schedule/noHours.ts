/** What is said of a week in which a chosen day has no hours. */
export const noHours = { en: 'Choose the days, and the hours of each', bn: 'দিন এবং প্রতিটি দিনের সময় সিলেক্ট করুন' };
