/*
 * Fixes the exact JSON of saved data and the order in which a repository reports its loading.
 * PurseData has one field for each kind of value that needs care, and PurseRepository puts it
 * behind an in-memory handler.
 */
using System.Numerics;
using Brimvale.Common.Data;
using Newtonsoft.Json;

namespace Brimvale.Common.Tests;

public sealed class SaveDataTests
{
    readonly NewtonsoftJsonSerializer _json = new();

    [Fact]
    public void ADocumentHasItsExactFormAndReplacesInitialItems()
    {
        // Compared as text, so field order counts too. Exponents and big integers are strings,
        // enums are numbers, and an empty optional value is written as null.
        const string text = """{"Coins":{"m":1.5,"n":"12"},"Debt":{"m":0.0,"n":"0"},"Bet":null,"Count":"-7","Slots":[9],"Day":2}""";
        var data = new PurseData { Coins = new BigFloat(1.5f, 12), Count = -7, Slots = [9], Day = DayOfWeek.Tuesday };
        Assert.Equal(text, _json.Serialize(data));

        // A new PurseData starts with slots 1 and 2. Json.NET would by default append the 9 to
        // them, and the list must be replaced.
        var filled = new PurseData();
        _json.DeserializeAndPopulateObject(text, typeof(PurseData), filled);
        Assert.Equal(text, _json.Serialize(filled));
        Assert.Equal(text, _json.Serialize(_json.Deserialize(text, typeof(PurseData))!));
    }

    /// <summary>
    /// Field order is free, unknown fields are skipped together with their contents, and a missing
    /// n counts as 0.
    /// </summary>
    [Theory]
    [InlineData("""{"n":"3","m":2.5}""", 2500)]
    [InlineData("""{"m":25,"x":{"m":1},"n":" +0 "}""", 25)]
    [InlineData("""{"m":1.0}""", 1)]
    public void BigNumbersAreReadLeniently(string text, int value) => Assert.Equal(new BigFloat(value), _json.Deserialize<BigFloat>(text));

    [Theory, InlineData("""{"m":1.0,"n":3}"""), InlineData("""{"m":NaN}"""), InlineData("""{"m":1.0"""), InlineData("5")]
    public void BrokenBigNumbersFail(string text) => Assert.ThrowsAny<JsonException>(() => _json.Deserialize<BigFloat>(text));

    [Fact]
    public void ARepositorySavesOnlyOnceLoadedAndTellsOfANewPlayerFirst()
    {
        var handler = InMemoryDataHandler.Create();
        var purse = new PurseRepository(handler);
        var heard = new List<string>();
        handler.WhenAllDataLoaded(() => heard.Add("all"));
        purse.WhenLoaded(() => heard.Add("loaded"));
        purse.WhenRepositoryCreated(() => heard.Add("new"));
        // Nothing is loaded yet, so this save must not write a blank document over a player's real
        // one.
        purse.Save();
        handler.LateTick();
        Assert.Empty(handler.Documents);

        handler.LoadAllData();
        purse.Save();
        handler.LateTick();
        handler.LoadAllData();
        // The listeners were added in the opposite order, so the handler decides this one. The
        // second load finds the saved document and reports no new player; the listener for all
        // data is called once.
        Assert.Equal(["new", "loaded", "all", "loaded"], heard);
    }

    sealed class PurseData : BaseData
    {
        public BigFloat Coins;
        public BigFloat Debt;
        public BigFloat? Bet;
        public BigInteger Count;
        public List<int> Slots = [1, 2];
        public DayOfWeek Day;

        public override void MergeWith(BaseData data) => Coins += ((PurseData)data).Coins;
    }

    sealed class PurseRepository(IDataHandler handler) : DataRepository<PurseData>(handler, new PurseData());
}
