namespace Brimvale.Common.LiveEvents;

/// <summary>The contest for the best single board.</summary>
public interface ITolvatHighScoreService : ILiveEvent
{
    /// <summary>True at every start of the game, until the player has been invited.</summary>
    bool ShouldTriggerIntroPopup { get; }

    void SetShouldTriggerIntroPopup(bool shouldTrigger);
}
