import { Component, type ReactNode, useContext } from 'react';
import { TextLabel } from '../design/text/TextLabel';
import { ThemeContext } from '../design/theme/ThemeContext';
import type { Story } from './stories';
import type { StoryArgs } from './storyArgs';
import { StoryDecorator } from './StoryDecorator';
import { StoryThemeContext } from './StoryThemeContext';

interface StoryBoundaryProps {
  args: StoryArgs;
  children: ReactNode;
}

/** Shows what went wrong in a story, until other arguments give it another chance. */
class StoryBoundary extends Component<StoryBoundaryProps, { error?: Error }> {
  static getDerivedStateFromError(error: Error) {
    return { error };
  }
  state: { error?: Error } = {};
  componentDidUpdate({ args }: StoryBoundaryProps) {
    if (this.state.error && args !== this.props.args) this.setState({ error: undefined });
  }
  render() {
    const { error } = this.state;
    return error ? (
      <TextLabel role="alert" size="L" textTheme="Danger">
        {error.message || String(error)}
      </TextLabel>
    ) : (
      this.props.children
    );
  }
}

interface StoryAreaProps {
  story: Story;
  args: StoryArgs;
}

/** A story in its decorator, and both in the theme of the stories. */
export const StoryArea = ({ story: { component: StoryView }, args }: StoryAreaProps) => (
  <ThemeContext value={useContext(StoryThemeContext)}>
    <StoryDecorator>
      <StoryBoundary args={args}>
        <StoryView {...args} />
      </StoryBoundary>
    </StoryDecorator>
  </ThemeContext>
);
