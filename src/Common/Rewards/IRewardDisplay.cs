namespace Brimvale.Common.Rewards;

/// <summary>A tile that shows one reward.</summary>
public interface IRewardDisplay
{
    /// <summary>The template of the tile that is used where no other is named.</summary>
    const string DefaultTemplate = "reward-display";

    SceneObject Object { get; }

    void Display(IRewardInfo reward);
}
