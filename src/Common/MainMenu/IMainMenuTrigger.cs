using Brimvale.Common.Sequence;

namespace Brimvale.Common.MainMenu;

/// <summary>A step of the hub's queue that needs no signals. Its feature binds it where the main menu's scene sees it.</summary>
public interface IMainMenuTrigger : ISequenceTrigger
{
    EMainMenuStep Step { get; }
}

/// <summary>The places that the hub's queue keeps for such steps.</summary>
public enum EMainMenuStep
{
    PantheonStartCollectingStars,
    SpeedBoostUnlocked,
    BountyRoad,
    SGearTokensCompensation,
    ShowPendingRewards,
}
