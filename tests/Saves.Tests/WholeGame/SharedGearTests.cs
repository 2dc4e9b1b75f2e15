/*
 * Lets two machines change one bag of gear apart, one of them offline, and checks the bag that
 * both hold afterwards. The constructor gives both the same bag and then cuts the laptop off. A
 * test merges, burns or adds pieces on either side and calls Meet, which brings the laptop back,
 * restarts the desk and compares both bags with one text.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.Gear;

namespace Brimvale.Saves.Tests.WholeGame;

/// <summary>One bag on two machines, one of which is offline for a while, against the real server.</summary>
public sealed class SharedGearTests : IClassFixture<ServerFixture>, IDisposable
{
    readonly ServerFixture _server;
    readonly Machine _desk;
    readonly Machine _laptop;

    public SharedGearTests(ServerFixture server)
    {
        (_server, _desk) = (server, new Machine(server.Host).Start(chaptersWon: 1));
        Add(_desk, "hive-ring", "hive-ring", "hive-ring", "abbey-weapon-s", "heron-weapon-s");
        _desk.Get<ISGearTokensService>().AddAmount(50);
        _desk.Sync();
        // The first start is online and fetches the bag that the desk has just synced. The second
        // is without a server, so what a test does on the laptop stays there until Meet.
        _laptop = _desk.Sibling().Start();
        _laptop.Server = null;
        _laptop.Start();
    }

    [Fact]
    public void WhatEitherFoundStaysAndWhatEitherMergedOrBurntDoesNotComeBack()
    {
        var gear = Use(_desk);
        // The regular items are just the three rings at this point, and they merge into one of the
        // next rarity: three times "hive-ring 0" becomes "hive-ring 1".
        _desk.Get<IGearMergeService>().MergeAndGetReward([.. gear.RegularItems]);
        Add(_desk, "briar-weapon-s");
        gear.EquipItem(Find(_desk, "briar-weapon-s"));
        gear.SetSlotLevel(GearSlotType.Ring, 4);

        Enhance(_laptop, "abbey-weapon-s", burning: "heron-weapon-s");
        Add(_laptop, "quarry-boots", "quarry-boots-s");
        Use(_laptop).EquipItem(Find(_laptop, "abbey-weapon-s"));
        Use(_laptop).SetSlotLevel(GearSlotType.Boots, 3);

        // The laptop still held the three rings and the desk still held the heron weapon, and
        // neither may return through the merge.
        Meet("abbey-weapon-s +1, briar-weapon-s +0, hive-ring 1, quarry-boots 0, quarry-boots-s +0");
        Assert.All([Use(_desk), Use(_laptop)], bag =>
        {
            // Both machines equipped a weapon. One stays on, the laptop's, which was put on later.
            Assert.Equal("abbey-weapon-s", NameOf(Assert.Single(bag.EquippedItems).Definition));
            Assert.Equal((4, 3), (bag.GetSlotLevel(GearSlotType.Ring), bag.GetSlotLevel(GearSlotType.Boots)));
        });
    }

    [Fact]
    public void TwoPiecesOfWhichEachWasBurntForTheOtherBothStay()
    {
        Enhance(_desk, "abbey-weapon-s", burning: "heron-weapon-s");
        Enhance(_laptop, "heron-weapon-s", burning: "abbey-weapon-s");

        // Taking over both burnings would leave neither weapon. Both stay instead, with the level
        // that each had gained.
        Meet("abbey-weapon-s +1, heron-weapon-s +1, hive-ring 0, hive-ring 0, hive-ring 0");
    }

    [Fact]
    public void APieceThatWasEnhancedAndThenBurntDoesNotComeBackFromTheMachineThatSawNeither()
    {
        Add(_desk, "briar-weapon-s");
        Enhance(_desk, "abbey-weapon-s", burning: "briar-weapon-s");
        Enhance(_desk, "heron-weapon-s", burning: "abbey-weapon-s");
        // The laptop still has the abbey weapon at +0. Finding boots gives it a change of its own
        // to bring along, and the old weapon must not come back with it.
        Add(_laptop, "quarry-boots");

        Meet("heron-weapon-s +1, hive-ring 0, hive-ring 0, hive-ring 0, quarry-boots 0");
    }

    public void Dispose()
    {
        _laptop.Dispose();
        _desk.Dispose();
    }

    /// <summary>
    /// Makes the machine's world current before handing out its gear, so calls for the two machines
    /// can alternate.
    /// </summary>
    static IGearService Use(Machine machine)
    {
        machine.Game.World.MakeCurrent();
        return machine.Get<IGearService>();
    }

    static string NameOf(IGearDefinition piece) => piece.GetDefinitionId()["gear-".Length..];

    /// <summary>
    /// Looks among the S grade pieces and throws unless exactly one has the name, so a test can't
    /// hold two of a piece that it looks up.
    /// </summary>
    static ISGradeGearServiceItem Find(Machine machine, string name) =>
        Use(machine).SGradeItems.Single(item => NameOf(item.Definition) == name);

    static void Add(Machine machine, params string[] names)
    {
        var gear = Use(machine);
        foreach (var name in names)
        {
            // A name found among the S grade definitions is added as such. Any other must be a
            // regular piece, which gets the first rarity, and an unknown name throws.
            if (gear.SGradeGearDefinitions.SingleOrDefault(piece => NameOf(piece) == name) is { } sGrade) gear.AddSGradeItem(sGrade);
            else gear.AddRegularItem(gear.RegularGearDefinitions.Single(piece => NameOf(piece) == name), gear.AllRarityDefinitions[0]);
        }
    }

    static void Enhance(Machine machine, string name, string burning) =>
        Assert.True(machine.Get<IGearEnhanceService>().TryEnhance(Find(machine, name), Find(machine, burning), out _));

    static string Describe(IGearServiceItem item) =>
        $"{NameOf(item.Definition)} {(item is ISGradeGearServiceItem s ? $"+{s.SGradeEnchantmentLevel}" : item.RarityDefinition.Rarity)}";

    /// <summary>
    /// The expected text has to be in ordinal order, as the bag is sorted that way: "quarry-boots
    /// 0" comes before "quarry-boots-s +0", because a space sorts before a hyphen. Duplicates are
    /// kept, so counts are compared too.
    /// </summary>
    void Meet(string bagOfBoth)
    {
        _desk.Sync();
        _laptop.Server = _server.Host;
        _laptop.Start().Sync();
        _desk.Start();

        Assert.All([_desk, _laptop], machine =>
        {
            Assert.Equal(bagOfBoth, string.Join(", ", Use(machine).AllItems.Select(Describe).Order(StringComparer.Ordinal)));
            machine.Game.ThrowOnErrors();
        });
    }
}
