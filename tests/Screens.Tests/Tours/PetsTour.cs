/*
 * Walks the pets' house: its explanations, hatching, care, gifts and traits, and at last the
 * choice of a nest. `GiveTheMeans` pays for it all before the first press, so a stop added later
 * that costs more may need larger amounts there.
 */
using Brimvale.Common.Pets;

namespace Brimvale.Screens.Tests.Tours;

public sealed class PetsTour : Tour
{
    /// <summary>
    /// With Seconds: 0 a page gets only the half second that `GoTo` runs after a press. "hatched"
    /// presses nothing and gives the reveal two seconds more.
    /// </summary>
    public override Stop[] Stops =>
    [
        new("tree-house", "heroesTab heroPets", Before: GiveTheMeans),
        new("about", "about"),
        new("about-team", "next", Seconds: 0),
        new("about-feeding", "next", Seconds: 0),
        new("about-gifts", "next", Seconds: 0),
        new("chances", "next chances"),
        new("reveal", "close hatchFew", Seconds: 2),
        new("hatched", Seconds: 2),
        new("waiting-nest", "goOn nest1"),
        new("care", "figure nest1"),
        new("gifts", "gifts"),
        new("traits", "close traits roll"),
        new("trait-chances", "chances"),
        new("about-traits", "close aboutTraits"),
        new("about-locks", "next", Seconds: 0),
        new("about-trait-level", "next", Seconds: 0),
        new("choose-nest", "next care petAfter equip"),
    ];

    /// <summary>
    /// Six copies go to each pet in `AllPets`, so what needs copies doesn't hang on which pet is
    /// looked at.
    /// </summary>
    static void GiveTheMeans(TestGame game)
    {
        game.WithMine();
        game.Get<IPetEggsService>().SetAmount(8);
        game.Get<IPetFoodService>().SetAmount(200);
        game.Get<ISpiritStonesService>().SetAmount(100);
        foreach (var pet in game.Get<IPetsService>().AllPets) pet.AddCopies(6);
    }
}
