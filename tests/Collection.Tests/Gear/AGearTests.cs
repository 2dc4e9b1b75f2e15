/*
 * Gives the gear tests a fresh game and helpers that add, wear, claim and merge gear through the
 * real services. Names are resolved to definitions by Piece, on which Add and AddS build. For
 * tests with two devices, CopyOf takes a snapshot of a saved document, the test edits it, and
 * MergeIn brings it back into the running game.
 */
using Brimvale.Common.Analytics;
using Brimvale.Common.Data;
using Brimvale.Common.Gear;
using Brimvale.Common.Rewards;

namespace Brimvale.Collection.Tests.Gear;

/// <summary>A new player's game, and short ways to name gear: "hive-ring", "hive-ring-s".</summary>
public abstract class AGearTests : IDisposable
{
    /// <summary>
    /// Used both as the value of a Rarity and as an index into AllRarityDefinitions, so the two
    /// must stay in the same order.
    /// </summary>
    protected const int Common = 0, Uncommon = 1, Rare = 2, Epic = 3, Legendary = 4, Mythic = 5;

    protected readonly TestGame _game = new TestGame().SavesLoaded();

    protected IGearService Gear => _game.Get<IGearService>();
    protected IRewardsService Rewards => _game.Get<IRewardsService>();

    /// <summary>The bag in a line, such as "hive-ring 0, hive-ring 1".</summary>
    protected string Bag => string.Join(", ", Gear.AllItems
        .Select(item => $"{item.Definition.GetDefinitionId()["gear-".Length..]} {item.RarityDefinition.Rarity}").Order());

    public void Dispose()
    {
        _game.Dispose();
        GC.SuppressFinalize(this);
    }

    protected static List<IRewardInfo> Claim(IReward reward) =>
        reward.Claim(EAnalyticsPlacementType.battle, EAnalyticsRewardSourceType.gameplay);

    /// <summary>
    /// Single throws on a misspelt name, so a typing error fails at once.
    /// </summary>
    protected IGearDefinition Piece(string name) =>
        Gear.RegularGearDefinitions.Concat(Gear.SGradeGearDefinitions).Single(piece => piece.GetDefinitionId() == $"gear-{name}");

    protected IGearServiceItem Add(string name, int rarity = Common) => Gear.AddRegularItem(Piece(name), Gear.AllRarityDefinitions[rarity]);

    protected IGearServiceItem[] Add(int count, string name, int rarity = Common) =>
        [.. Enumerable.Range(0, count).Select(_ => Add(name, rarity))];

    protected ISGradeGearServiceItem AddS(string name) => Gear.AddSGradeItem((ISGradeGearDefinition)Piece($"{name}-s"));

    /// <summary>
    /// Returns the item with its own type, so that adding and wearing fit in one expression.
    /// </summary>
    protected T Wear<T>(T item) where T : IGearServiceItem
    {
        Gear.EquipItem(item);
        return item;
    }

    /// <summary>The document as another device would have it now.</summary>
    protected T CopyOf<T>() where T : BaseData
    {
        var json = _game.Get<IJsonSerializer>();
        // Going through JSON gives objects independent of the game: later changes on one side
        // don't show on the other.
        return json.Deserialize<T>(json.Serialize(RepositoryOf<T>().GetDataToSave()))!;
    }

    protected void MergeIn<T>(T other) where T : BaseData
    {
        var repository = RepositoryOf<T>();
        repository.GetDataToLoad().MergeWith(other);
        // Merging alone only changes the document; this call hands it to the repository as loaded
        // data.
        repository.OnDataFound(repository.GetDataToLoad());
    }

    IBaseDataRepository RepositoryOf<T>() => _game.Get<IDataHandler>().GetRepositories().Single(found => found.GetDataToSave() is T);
}
