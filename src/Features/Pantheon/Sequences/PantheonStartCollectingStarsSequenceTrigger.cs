/*
 * Completes a one-time main menu step when the summed levels of the core cards pass a configured
 * number. ShouldTriggerSequence is the gate, and TriggerSequence does nothing but set the flag
 * kept by the tutorial service, which closes that gate.
 */
using System.Collections;
using Brimvale.Common.CardUpgrades;
using Brimvale.Common.Currencies;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Pantheon.Sequences;

/// <summary>Unlocks the league's tab, without a word, once enough card levels are bought.</summary>
public sealed class PantheonStartCollectingStarsSequenceTrigger(ITutorialService tutorial, IYellowStarsRewardsConfig config,
    ICardUpgradeService cards) : IMainMenuTrigger, ICompletableSequenceTrigger
{
    public EMainMenuStep Step => EMainMenuStep.PantheonStartCollectingStars;
    public Action? OnFinishedDelegate { get; set; }
    public bool ShouldBreakSequenceAfterComplete => false;
    public bool ShouldTriggerSequence => !IsCompleted && HaveEnoughCardUpgrades;

    public bool IsCompleted
    {
        get => tutorial.GetPantheonStartCollectingStarsCompleted();
        set => tutorial.SetPantheonStartCollectingStarsCompleted(value);
    }

    /// <summary>
    /// Levels are added up, not cards, and the sum must be greater than the number: with 10
    /// configured, levels 4 and 6 are not enough, while 4 and 7 are.
    /// </summary>
    bool HaveEnoughCardUpgrades =>
        cards.GetAllItems(ECardUpgradePoolScope.CoreOnly).Sum(card => card.Level) > config.GetCardUpgradesToStartShowingPantheonIcon();

    public IEnumerator TriggerSequence()
    {
        IsCompleted = true;
        yield break;
    }
}
