/*
 * Main menu step that starts the first bounty road once it is unlocked. The tutorial service holds
 * the completed flag, so IsCompleted has no copy here.
 */
using System.Collections;
using Brimvale.Common.LiveEvents;
using Brimvale.Common.MainMenu;
using Brimvale.Common.Sequence;
using Brimvale.Common.Tutorial;

namespace Brimvale.Features.Events.Sequences;

/// <summary>Starts the first road, without a word, when the player has come far enough.</summary>
public sealed class BountyRoadSequenceTrigger(ITutorialService tutorial, IBountyRoadService road)
    : IMainMenuTrigger, ICompletableSequenceTrigger
{
    public EMainMenuStep Step => EMainMenuStep.BountyRoad;
    public Action? OnFinishedDelegate { get; set; }
    public bool ShouldBreakSequenceAfterComplete => false;
    public bool ShouldTriggerSequence => !IsCompleted && road.IsUnlockedRevamp();

    public bool IsCompleted
    {
        get => tutorial.GetIsBountyRoadCompleted();
        set => tutorial.SetIsBountyRoadCompleted(value);
    }

    public IEnumerator TriggerSequence()
    {
        // An iterator's body runs only when it is first advanced, so calling TriggerSequence alone
        // resets nothing. The flag is set after the reset: if that throws, the step stays open for
        // another try.
        road.ResetService();
        IsCompleted = true;
        yield break;
    }
}
