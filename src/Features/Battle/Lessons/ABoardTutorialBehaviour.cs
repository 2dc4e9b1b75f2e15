using Brimvale.Common.Input;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Battle.Lessons;

/// <summary>A hint that belongs to one wave of one chapter. It has no flag and stops no click.</summary>
public abstract class ABoardTutorialBehaviour : Component
{
    int _chapterIndex;
    int _waveIndex;

    LessonSwitch _lessons;

    protected IInputService InputService { get; private set; }

    void Construct(IInputService inputService, LessonSwitch lessons) => (InputService, _lessons) = (inputService, lessons);

    protected bool IsItsMoment(int chapterIndex, int waveIndex) =>
        _lessons.IsOn && chapterIndex == _chapterIndex && waveIndex == _waveIndex;
}
