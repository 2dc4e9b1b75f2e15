using System.Collections;
using Brimvale.Common.MainMenu;

namespace Brimvale.Features.SGearTokens;

/// <summary>Asks on entering the hub, so a new player is found not eligible long before owning anything.</summary>
public sealed class SGearTokensCompensationTrigger(ISGearTokensCompensationService compensation) : IMainMenuTrigger
{
    public EMainMenuStep Step => EMainMenuStep.SGearTokensCompensation;
    public Action? OnFinishedDelegate { get; set; }
    public bool ShouldTriggerSequence => compensation.IsPlayerEligible();
    public bool ShouldBreakSequenceAfterComplete => false;

    public IEnumerator TriggerSequence()
    {
        var isDone = false;
        compensation.ShowCompensationIfEligible(() => isDone = true);
        yield return Wait.Until(() => isDone);
    }
}
