namespace Brimvale.Common.Guild;

/// <summary>The player's quests for their guild.</summary>
public interface IGuildQuestService
{
    event Action? OnQuestsChanged;

    bool HasClaimableRewards();
}
