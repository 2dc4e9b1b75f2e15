using System.Collections;
using Brimvale.Common.GameConfigs.Configs;
using Brimvale.Common.MainMenu;
using Brimvale.Common.SpeedBoost;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Sequence;

/// <summary>Where a first loss unlocks the faster battles, the home screen says so when this has played.</summary>
public sealed class SpeedBoostUnlockedSequenceTrigger(ITutorialService tutorial, ISpeedBoostService speedBoost, GameConfig config)
    : IMainMenuTrigger
{
    public EMainMenuStep Step => EMainMenuStep.SpeedBoostUnlocked;
    public Action? OnFinishedDelegate { get; set; }
    public bool ShouldBreakSequenceAfterComplete => false;

    public bool ShouldTriggerSequence => config.EarlySpeedBoostConfig.ShouldShowSpeedBoostAfterFirstLoss
        && !tutorial.GetIsSpeedBoostTutorialCompleted() && speedBoost.IsUnlocked();

    public IEnumerator TriggerSequence()
    {
        yield return null;
    }
}
