using Brimvale.Common.Campaign;
using Brimvale.Common.Data;
using Brimvale.Common.PlayerLevel;
using Brimvale.Engine.Injection;
using Brimvale.Features.Tutorial;

namespace Brimvale.Desktop.StandIns;

/// <summary>Nobody is taught yet: a lesson counts as taught the moment it would be due, so that its tab opens all the same.</summary>
sealed class NoLessons(PassedLessons passed, IDataHandler saves, IMainChapterService chapters, IPlayerLevelService levels) : IInitializable
{
    public void Initialize() => saves.WhenAllDataLoaded(() =>
    {
        chapters.OnTopCompletedChapterChanged += passed.Mark;
        levels.OnPlayerLevelChanged += passed.Mark;
        passed.Mark();
    });
}
