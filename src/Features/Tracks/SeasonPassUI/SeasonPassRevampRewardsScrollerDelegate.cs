using Brimvale.Common.SeasonPass;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.SeasonPass;

/// <summary>What the track's cells can ask of their panel.</summary>
public sealed record SeasonTrackClicks(Action<SeasonPassTier, int> Reward, Action PurchaseLevel, Action EndChest);

/// <summary>The track's cells: a header, each level at its own number, and the end chest.</summary>
/// <param name="templates">Of the header, a level, a level with three tracks, and the end chest.</param>
public sealed class SeasonPassRevampRewardsScrollerDelegate(
    ISeasonPassService pass, IInstantiator instantiator, Template[] templates, bool hasThreeTracks, SeasonTrackClicks clicks) : IRowSource
{
    public const float HeaderHeight = 150, LevelHeight = 224, EndChestHeight = 400;

    const int Header = 0, Level = 1, ThreeTrackLevel = 2, EndChest = 3;

    public int Count => pass.GetLevelsCount() + 2;

    public int KindOf(int index) => index == 0 ? Header : index == Count - 1 ? EndChest : hasThreeTracks ? ThreeTrackLevel : Level;

    public float LengthOf(int index) => KindOf(index) switch { Header => HeaderHeight, EndChest => EndChestHeight, _ => LevelHeight };

    public SceneObject Create(int kind, SceneObject parent) => instantiator.Instantiate(templates[kind], parent);

    public void Bind(SceneObject cell, int index)
    {
        cell.GetComponent<UISeasonPassHeader>()?.Show();
        cell.GetComponent<UISeasonPassRevampRewardsListItem>()?.Show(index, clicks);
        cell.GetComponent<UISeasonPassEndChest>()?.Show(clicks.EndChest);
    }
}
