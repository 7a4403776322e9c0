import { reset } from '#/navigation';
import { FoundPage } from './FoundPage';
import { sampleTechnician } from './people';

const TechnicianFound = () => <FoundPage found={sampleTechnician} cancel={() => reset({ name: 'Home_Screen' })} />;
export default TechnicianFound;
