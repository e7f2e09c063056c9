/** Forms of the in-app survey service. */
export const medalliaSurveyIds = {
  rateApp: { ios: '51507', android: '51506' },
} as const;
