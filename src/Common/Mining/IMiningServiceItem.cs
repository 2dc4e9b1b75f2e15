using Brimvale.Common.Rewards;

namespace Brimvale.Common.Mining;

/// <summary>One block of the mine.</summary>
public interface IMiningServiceItem
{
    event Action? OnCurrentHPChanged;
    event Action? OnReachabilityChanged;
    event Action? OnConnectionTypeChanged;
    event Action? OnReachabilityConnectionTypeChanged;
    event Action<List<IRewardInfo>>? OnRewardClaimed;

    MiningBlockType GetBlockType();
    int GetCurrentHP();

    /// <summary>What lies in it, if anything.</summary>
    IRewardInfo? GetReward();

    /// <summary>The sides on which a block of the same type lies.</summary>
    MiningConnectionType GetConnectionType();

    void SetConnectionType(MiningConnectionType connectionType);

    /// <summary>The sides on which a block in reach lies.</summary>
    MiningConnectionType GetReachabilityConnectionType();

    void SetReachabilityConnectionType(MiningConnectionType connectionType);
    void SetReachability(bool isReachable);
    bool IsReachable();

    /// <summary>False once its row has left the grid.</summary>
    bool IsValid();

    void OnRemoved();

    /// <summary>Whether a reward lies in the open here.</summary>
    bool CanClaimReward();

    void ClaimReward();

    /// <summary>Whether a pickaxe gets at it.</summary>
    bool CanBeHit();

    /// <summary>A block that breaks gives up its reward.</summary>
    void HitBlock(int damage);
}
