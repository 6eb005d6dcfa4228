export const feedback = {
  header_title: 'Feedback',
  title_input_label: 'Title',
  title_input_placeholder: 'Short, descriptive title',
  details_input_label: 'Details',
  details_input_placeholder: 'Any additional details',
  photo: 'Photo',
  create_post_btn: 'Create post',
  add_photo_btn: 'Add photo',
  boards_picker_label: 'Board',
  boards_picker_placeholder: 'Select board',
  boards: {
    feature_requests: 'Feature Requests',
    bugs: 'Bugs',
    data: 'Data',
    mobile: 'Mobile App',
    other: 'Other',
  },
};
