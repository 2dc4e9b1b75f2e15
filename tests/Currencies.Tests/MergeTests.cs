/*
 * Checks that merging two saves of the same data type keeps the progress of both. Each case gives
 * two partial JSON saves and the expected union; the test deserializes them, merges one into the
 * other and compares the serialized result.
 */
using Brimvale.Common.Data;
using Brimvale.Features.BlueStars;
using Brimvale.Features.CharmKeys;
using Brimvale.Features.ChestKeys;
using Brimvale.Features.Coins;
using Brimvale.Features.Diamonds;
using Brimvale.Features.PurpleStars;
using Brimvale.Features.SGearTokens;
using Brimvale.Features.YellowStars;

namespace Brimvale.Currencies.Tests;

public sealed class MergeTests
{
    readonly NewtonsoftJsonSerializer _json = new();

    /// <summary>
    /// Fields merge one by one, so neither save wins as a whole: chest keys 5 and 1 against 2 and 3
    /// become 5 and 3. The larger number stays, a flag set on one side stays set, and a field
    /// present on one side only is taken over.
    /// </summary>
    [Theory]
    [InlineData(typeof(CoinsData), "{Amount:'100'}", "{Amount:'250'}", "{Amount:'250'}")]
    [InlineData(typeof(DiamondsData), "{Amount:7}", "{Amount:3}", "{Amount:7}")]
    [InlineData(typeof(SGearTokensData), "{Amount:7}", "{Amount:3}", "{Amount:7}")]
    [InlineData(typeof(YellowStarsData), "{Amount:7}", "{Amount:3}", "{Amount:7}")]
    [InlineData(typeof(CharmKeysData), "{Amount:7}", "{BlueStarsKeysReceived:3}", "{Amount:7,BlueStarsKeysReceived:3}")]
    [InlineData(typeof(ChestKeysData), "{RareKeysAmount:5,EpicKeysAmount:1}", "{RareKeysAmount:2,EpicKeysAmount:3,SKeysAmount:4}",
        "{RareKeysAmount:5,EpicKeysAmount:3,SKeysAmount:4}")]
    [InlineData(typeof(BlueStarsData), "{Amount:9,LastStarsCountSeen:4}", "{Amount:5,LastDayIncrease:'2026-03-02',DailyStarsCount:[5]}",
        "{Amount:9,LastStarsCountSeen:4,LastDayIncrease:'2026-03-02',DailyStarsCount:[5]}")]
    [InlineData(typeof(PlayerLevelData), "{CurrentLevel:4,HasShownOnboarding:true}", "{CurrentLevel:3,OpenedRewards:4,LastSeenLevel:2}",
        "{CurrentLevel:4,OpenedRewards:4,LastSeenLevel:2,HasShownOnboarding:true}")]
    [InlineData(typeof(PurpleStarsWalletData), "{Balance:4,TotalPurpleStars:14,DroppedLastWave:true}", "{TotalPurpleStars:10}",
        "{Balance:4,TotalPurpleStars:14,DroppedLastWave:true}")]
    public void NothingIsLostWhicheverDeviceMergesOrIfOneIsNew(Type type, string one, string other, string both)
    {
        // The expected text goes through the same serializer, so defaults and formatting cannot
        // cause a difference.
        var expected = _json.Serialize(_json.Deserialize(both, type)!);
        // Both directions must agree, and merging with an empty save must change nothing whichever
        // side is empty.
        foreach (var (own, theirs) in new[] { (one, other), (other, one), (both, "{}"), ("{}", both) })
        {
            // MergeWith changes its receiver, so each round deserializes fresh objects.
            var merged = _json.Deserialize(own, type)!;
            merged.MergeWith(_json.Deserialize(theirs, type)!);
            Assert.Equal(expected, _json.Serialize(merged));
        }
    }
}
