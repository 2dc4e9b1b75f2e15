namespace Brimvale.Common.Campaign;

/// <summary>What a resumed battle does first. Saves store the numbers.</summary>
public enum EBattlePhase
{
    /// <summary>Nothing has happened yet: the battle starts anew.</summary>
    Start = 0,
    Board = 1,
    CardChoice = 2,
    Fight = 3,

    /// <summary>The hero has fallen, and the player has not decided yet.</summary>
    Revive = 4,

    /// <summary>The last wave is won, and the rewards are not paid yet.</summary>
    Won = 5,
}

/// <summary>Where in its wave a saved battle stands, and what the scene held at that moment.</summary>
/// <param name="BallsInHand">Balls that wait for the next board.</param>
/// <param name="PurpleStars">Stars that have dropped in this battle.</param>
/// <param name="PurpleStarsToDrop">Stars that the enemies of the wave still carry.</param>
/// <param name="Offer">The cards that lie before the player, during a choice.</param>
/// <param name="Luck">The state of the dice, so that a phase which is begun again is no second chance.</param>
/// <param name="EnemiesKilled">Like the next two, what the guild hears of when the battle has been left.</param>
public sealed record BattleResumePoint(EBattlePhase Phase = EBattlePhase.Start, int BallsInHand = 0, int PurpleStars = 0,
    int PurpleStarsToDrop = 0, OpenOffer? Offer = null, ulong? Luck = null, int RaceBallsInHand = 0,
    int EnemiesKilled = 0, int BallsCollected = 0, int CritCount = 0);

/// <summary>An offer that has been dealt. It is saved, or closing the window would be a reroll for nothing.</summary>
/// <param name="RerollsMade">The paid ones of this choice, which set the price of the next.</param>
public sealed record OpenOffer(List<string> CardIds, bool IsTakeAll, bool IsExtra, int RerollsMade);
