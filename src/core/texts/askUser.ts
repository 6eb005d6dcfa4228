export const askUser = {
  ask_modal_title: "Are you enjoying Ulmara's mobile app?",
  ask_feedback_modal_title: 'Would you like to provide us with feedback?',
};
