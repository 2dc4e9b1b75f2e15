/*
 * Asks the card handler, at chosen moments of a battle, whether a card may be offered. Companions
 * are gained by felling weak enemies, and the answer is then compared before and after the state
 * that the card depends on has changed.
 */
namespace Brimvale.Battle.Tests;

/// <summary>Cards for companions are offered only when there is somebody for them to help.</summary>
public sealed class CompanionOfferTests
{
    [Theory]
    [InlineData("Rexx", "re_honey")]
    [InlineData("Zoriv", "zo_glue")]
    public void AHealIsOfferedForAHurtCompanionButNotForAHurtHero(string hero, string card)
    {
        // The hero is brought down to a fifth of full health first, to show that this alone does
        // not open the card; a companion losing nine tenths does.
        using var table = new CardTable(hero: hero);
        Fell(table);
        table.WoundTo(0.2f);
        Assert.False(table.Handler.CanActivate(table.Hero, table[card]));

        var companion = table.Arena.CompanionsOf(table.Hero)[0];
        companion.GetAttackable().AdjustCurrentHealthSilently(companion.GetMaxHealth() * -0.9f);
        Assert.True(table.Handler.CanActivate(table.Hero, table[card]));
    }

    [Fact]
    public void TheHeapOfBonesNeedsThreeSkeletonsAndIsSoldOnceForThem()
    {
        using var table = new CardTable(hero: "Zoriv");
        // One enemy is felled per wave, so the third pass is the first with three skeletons, and
        // those of earlier waves must still count.
        foreach (var isOffered in (bool[])[false, false, true])
        {
            Fell(table);
            table.Arena.Events.OnEndWaveBattle();
            Assert.Equal(isOffered, table.Handler.CanActivate(table.Hero, table["zo_heap"]));
        }

        table.Pick("zo_heap");
        Assert.False(table.Handler.CanActivate(table.Hero, table["zo_heap"]));
    }

    static void Fell(CardTable table)
    {
        // 100 damage against 8 health is a sure kill, and the second that follows gives the
        // companion time to appear.
        table.Arena.Hit(table.Hero, table.Arena.Enemy("Health 8"), 100);
        table.Arena.World.Run(1);
    }
}
