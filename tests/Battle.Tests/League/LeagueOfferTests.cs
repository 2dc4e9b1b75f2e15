/*
 * Checks what PantheonSkillCardSelectionGenerator offers, both for hex cards and for a hero's own
 * cards. The constructor has to prepare the handler with a hero and an enemy first, because the
 * generators are built on it. Energy and blocked cards are passed as functions, and the set of
 * shown cards is shared between generators, which is how one offer can affect the next.
 */
using Brimvale.Common.SkillCards;
using Brimvale.Engine.Definitions;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.HeroDecks;

namespace Brimvale.Battle.Tests.League;

public sealed class LeagueOfferTests : IDisposable
{
    readonly CardTable _table = new();
    readonly HeroDecksConfig _decks;

    public LeagueOfferTests()
    {
        _table.Handler.InitializeForPantheon(_table.Hero, _table.Arena.Enemy("Health 100"));
        _decks = _table.Arena.Get<DefinitionLibrary>().Get<HeroDecksConfig>();
    }

    public void Dispose() => _table.Dispose();

    [Theory]
    [InlineData(3)]
    [InlineData(6)]
    [InlineData(10)]
    public void AHexOfferIsThreePayableCardsThatWereNotDealtBeforeAndBeginsWithTroops(int energy)
    {
        HashSet<string> seen = [];
        // Offers are drawn at random, so the rules are checked on 200 of them, and the ids
        // gathered show that the draw also varies.
        for (var i = 0; i < 200; i++)
        {
            var offer = Hexes(energy, blocked: ["hx_boots"]).GetSelectingSkills();
            Assert.Equal(3, offer.Distinct().Count());
            Assert.Equal(SkillCategory.HexTroopManipulation, offer[0].GetSkillCategory());
            Assert.All(offer, card => Assert.InRange(card.GetPantheonPrice(), 0, energy));
            seen.UnionWith(offer.Select(card => card.GetDefinitionId()));
        }

        Assert.DoesNotContain("hx_boots", seen);
        Assert.True(seen.Count > 8, $"only {string.Join(' ', seen)}");
    }

    [Fact]
    public void AnEmptyPurseIsOfferedNothing() => Assert.Empty(Hexes(energy: 0, []).GetSelectingSkills());

    /// <summary>
    /// Health and energy both decide the heal: at 0.3 health, 3 energy brings ln_sponge and 10
    /// brings ln_stew.
    /// </summary>
    [Theory]
    [InlineData(0.9f, 3, "ln_orange")]
    [InlineData(0.6f, 3, "ln_sponge")]
    [InlineData(0.3f, 3, "ln_sponge")]
    [InlineData(0.3f, 10, "ln_stew")]
    public void AHeroOfferBeginsWithTheHealThatFitsAndShowsNoCardTwiceRunning(float health, int energy, string heal)
    {
        _table.WoundTo(health);
        // Both generators get this same set, the only memory that passes from the first offer to
        // the second.
        HashSet<string> shown = [];
        var cards = _table.Deck("ya_twin ya_triple ya_flurry ya_step ya_rising cm_edge cm_blood cm_guard cm_eye");
        PantheonSkillCardSelectionGenerator Offer() => new(false, null, _table.Handler, _table.Hero, () => energy, cards, null, null,
            _table.Deck("cm_edge cm_blood cm_guard cm_eye"), _decks.GetPantheonHealCardReferences(), shown, _table.Arena.World.Random);

        var (first, second) = (Offer().GetSelectingSkills(), Offer().GetSelectingSkills());
        // The heal may come twice running; the rule against repeats holds for the cards after it.
        Assert.Equal((heal, heal), (first[0].GetDefinitionId(), second[0].GetDefinitionId()));
        // Two offers with two cards each behind the heal make four, and one repeat would leave
        // three.
        Assert.Equal(4, first.Skip(1).Concat(second.Skip(1)).Distinct().Count());
    }

    [Fact]
    public void AnUltimateThatAnotherDeviceEquipsDuringAMatchIsNotDealtInIt()
    {
        var ultimate = new AttributeSkillCard();
        ultimate.SetDefinitionId("equipped-elsewhere");
        // The ultimate is the only card in the pool, so once it is refused nothing is available.
        var offers = new PantheonSkillCardSelectionGenerator(false, null, _table.Handler, _table.Hero, () => 10, [ultimate], null, null,
            null, _decks.GetPantheonHealCardReferences(), null, _table.Arena.World.Random);

        Assert.DoesNotContain(ultimate, offers.GetSelectingSkills());
        Assert.Empty(offers.GetAllAvailableSkills());
    }

    PantheonSkillCardSelectionGenerator Hexes(int energy, HashSet<string> blocked) => new(true, null, _table.Handler, _table.Hero,
        () => energy, _decks.GetPantheonHexCardReferences(), () => blocked, null, null, null, null, _table.Arena.World.Random);
}
