using Brimvale.Common.Data;
using Brimvale.Common.Rewards;

namespace Brimvale.Common.Migration;

/// <summary>What the conversion of an old save has granted, until the player has been shown it.</summary>
public interface IMigrationService : IRepositoryContainer
{
    IMigrationConfig Config { get; }

    void AddReward(IReward reward);
    List<IReward> GetUnclaimedRewards();
    void AddHero(string heroId);
    List<string> GetUnclaimedHeroes();
    void SetDiamonds(int amount);
    int GetDiamonds();

    /// <summary>Forgets heroes, rewards and diamonds.</summary>
    void ClearUnclaimedRewards();
}

public interface IMigrationConfig
{
    /// <summary>The invitation to the community's chat, where players can ask for help.</summary>
    string DiscordLink { get; }
}
