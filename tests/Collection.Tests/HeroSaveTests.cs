/*
 * Merges two devices' records of one hero, writes the result as a saved document and reads it back
 * through the hero repository. The dictionary of documents serves as the storage, so a second load
 * sees what the first one saved.
 */
using Brimvale.Common.Data;
using Brimvale.Common.Utilities;
using Brimvale.Features.Heroes;

namespace Brimvale.Collection.Tests;

public sealed class HeroSaveTests
{
    /// <summary>
    /// The records meet once under different ids and once under the same id; both cases must end as
    /// one hero.
    /// </summary>
    [Theory]
    [InlineData("phone")]
    [InlineData("desk")]
    public void TwoDevicesRecordsOfAHeroBecomeOneWithTheBestOfBoth(string otherRecordId)
    {
        var own = new HeroData("desk", "Nova", isUnlocked: false, level: 5) { TreePerks = [new() { PerkId = "node" }] };
        var other = new HeroData(otherRecordId, "Nova", isUnlocked: true, level: 2)
        {
            HeroCardsAmount = 30,
            HeroUnlockCardsAmount = 4,
            Perks = [new() { PerkId = "sharp", IsEquipped = true }],
            TreePerks = [new() { PerkId = "node", Acquired = true }],
        };
        var merged = new HeroesData { Heroes = [own] };
        merged.MergeWith(new HeroesData { Heroes = [other] });
        var documents = new Dictionary<string, string> { [nameof(HeroesData)] = new NewtonsoftJsonSerializer().Serialize(merged) };

        var (handler, hero) = Load(documents);
        Assert.Equal((true, 5, 30, 4), (hero.IsUnlocked(), hero.GetLevel(), hero.GetHeroCardsAmount(), hero.GetHeroUnlockCardsAmount()));
        Assert.True(hero.IsPerkEquipped("sharp") && hero.IsTreePerkAcquired("node"));

        // Zero has to survive saving and loading: were a second record still there, its 30 cards
        // could come back.
        hero.SetHeroCardsAmount(0);
        handler.LateTick();
        Assert.Equal(0, Load(documents).Hero.GetHeroCardsAmount());
    }

    static (InMemoryDataHandler Handler, HeroRepositoryItem Hero) Load(Dictionary<string, string> documents)
    {
        var handler = InMemoryDataHandler.Create(documents);
        // The repository is created with the handler before the load, so that it can take part in
        // it.
        var repository = new HeroesRepository(handler, new HeroesData(), new GuidService());
        handler.LoadAllData();
        return (handler, new HeroRepositoryItem("Nova", repository));
    }
}
