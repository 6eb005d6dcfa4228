import { useState } from 'react';
import { defineStory } from '../../catalogue/stories';
import { Switch } from './Switch';

const SwitchStory = () => {
  const [isOn, setOn] = useState(false);
  return <Switch label="Switch" on={isOn} onChange={setOn} />;
};

export default defineStory({ title: 'Switch', name: 'Switch', component: SwitchStory });
