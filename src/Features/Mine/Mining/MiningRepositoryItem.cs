/*
 * Wraps one saved block. Setters go through Set, which writes only real changes and reports each
 * to the repository as a move, so that merging can tell which copy is further on.
 */
using Brimvale.Common.Mining;
using Brimvale.Common.Rewards;

namespace Brimvale.Features.Mining;

/// <summary>The saved side of one block.</summary>
public sealed class MiningRepositoryItem(MiningBlockData data, MiningRepository repository)
{
    public int OwedDamage { get => data.OwedDamage; set => Set(ref data.OwedDamage, value); }

    public MiningBlockType GetBlockType() => data.BlockType;
    public void SetBlockType(MiningBlockType type) => Set(ref data.BlockType, type);
    public int GetCurrentHP() => data.CurrentHP;
    public void SetCurrentHP(int hp) => Set(ref data.CurrentHP, hp);
    public IReward? GetReward() => data.Reward;
    public void SetReward(IReward? reward) => Set(ref data.Reward, reward);
    public void OnRemoved() => repository.RemoveMiningBlock(this, data);

    void Set<T>(ref T field, T value)
    {
        // Writing the same value again neither saves nor counts as a move.
        if (EqualityComparer<T>.Default.Equals(field, value)) return;
        field = value;
        repository.CountMove();
    }
}
