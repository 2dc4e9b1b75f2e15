/*
 * Runs league matches in the whole game to check their course and what troops, charms and gear do
 * in them. Most tests prepare the player's troops or gear, enter the match, wait for the fight and
 * then read stats or energy from the lanes. The player's troops fight in the opponent's lane, so
 * their stats are read there, while their energy goes to the player's own purse. Troops have to be
 * equipped before InLeagueMatch.
 */
using Brimvale.Common.Currencies;
using Brimvale.Common.MetaStats;
using Brimvale.Common.Pantheon;
using Brimvale.Core.Constants;
using Brimvale.Features.Battle.Pantheon;
using Brimvale.Features.Pantheon.Opponents;
using static Brimvale.Common.MetaStats.StatVocabulary;

namespace Brimvale.Screens.Tests.League;

public sealed class LeagueMatchTests
{
    [Fact]
    public void AMatchRunsFromStartToResult()
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.IsOver, withinSeconds: 900);
        game.Player.PressWhenReady("continue");
        game.ArriveAt(ScenesNames.MAIN_MENU);
    }

    [Fact]
    public void AnExtraLifeBringsTheHeroBackIntoTheSameFight()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.PlayerLaneLevelBehaviour.IsWaveActive);
        var hero = match.PlayerLaneLevelBehaviour.PlayerBehavior;
        // One extra life with full health is given, then the hero is killed once. Reaching wave 2
        // without the match being over or in its bonus waves shows that the same fight went on.
        hero.SetStat(SA.ExtraLifeFromDefenderSet, 1);
        hero.SetStat(SA.ExtraLifeFromDefenderSetHealthPercent, 100);
        hero.GetAttackable().Die(shouldApplyDeathEffects: false);
        game.RunUntil(() => match.WaveNumber == 2, withinSeconds: 100);
        Assert.False(match.IsOver || match.IsBonusWave);
    }

    /// <summary>
    /// Two separate games differ only in the charm, so the quotient shows its effect alone: 1.06 is
    /// six percent more attack.
    /// </summary>
    [Fact]
    public void ATroopTakesItsCharmIntoTheOpponentsLane() =>
        Assert.Equal(1.06f, AttackOfAGnawer("charm-fang") / AttackOfAGnawer(charm: null), 0.001f);

    [Fact]
    public void AnOpponentMayHaveAnOpenSlotWithoutACharm()
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        // A rival's saved troops with a slot that is open but names no charm. The snapshot is put
        // in place before the match begins, so the match is built from it.
        const string troops = """
            { "Units": [{ "DefinitionId": "en_gnawer",
                          "ModifierSlots": [{ "SlotIndex": 0, "State": 1, "EquippedModifierDefinitionId": "" }] }],
              "Slots": [] }
            """;
        ((NobodyElse)game.Get<IPantheonBotSnapshotService>()).CurrentSnapshot = game.Get<PantheonBotSnapshotBuilder>()
            .BuildSnapshotInstance("Yasuhiro", 900, "a", "b", [], new() { ["PantheonUnitsData"] = troops });
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        // Had the snapshot been thrown away, the match would have run without the case under test,
        // so its presence is checked before the errors.
        Assert.NotNull(game.Get<IPantheonBotSnapshotService>().CurrentSnapshot);
        game.ThrowOnErrors();
    }

    [Theory]
    [InlineData("en_magpie", 4)]
    [InlineData("en_trufflehound", 5)]
    public void AMagpieTakesEnergyFromTheOpponentAndATruffleHoundFindsItsOwn(string id, int opponentsEnergy)
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        Equip(game, id, inPlaceOf: "en_gnawer");
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        IPantheonLaneLevelBehaviour[] lanes = [match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour];
        foreach (var lane in lanes)
        {
            // More health and no attack keep both heroes alive and harmless, so the troops live
            // long enough to do their work.
            lane.PlayerBehavior.Stats.AddModifier(SA.Health, 10000, StatModType.PercentAdd);
            lane.PlayerBehavior.SetStat(SA.Attack, 0);
            lane.PantheonPlayerSkills.ExperienceBalls = 5;
        }

        // Stops at the player's first gain. From five each, the player then has 6, and the
        // opponent has 4 if the energy was taken from it or 5 if it was found.
        game.RunUntil(() => lanes[0].PantheonPlayerSkills.ExperienceBalls > 5);

        Assert.Equal([6, opponentsEnergy], lanes.Select(lane => lane.PantheonPlayerSkills.ExperienceBalls));
    }

    [Fact]
    public void AGildedLamplingMakesItsAlliesAsStrongAsItsSideIsRich()
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        // Takes the slinger's place and not the gnawer's, because the gnawer is the troop that
        // gets measured.
        Equip(game, "en_goldlamp", inPlaceOf: "en_slinger");
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        match.FillBothLanes();
        game.World.Run(1);
        var purse = match.PlayerLaneLevelBehaviour.PantheonPlayerSkills;
        // The army is the player's, though it stands in the opponent's lane. It must therefore
        // follow the player's purse.
        var army = match.OpponentLaneLevelBehaviour.UnitsContainer.EnemyUnits.ToLookup(unit => unit.UnitCardWithStats.UnitDefinitionId);
        var gnawer = army["en_gnawer"].First();

        // The attack is read at no energy and again at five, with no time run in between, so the
        // stat has to follow the purse at once. Each lampling adds a tenth: two of them would make
        // the quotient 1.2.
        purse.ExperienceBalls = 0;
        var poor = gnawer.Value(SA.Attack);
        purse.ExperienceBalls = 5;

        Assert.Equal(1 + 0.1f * army["en_goldlamp"].Count(), gnawer.Value(SA.Attack) / poor, 0.001f);
    }

    [Fact]
    public void AFullArmyFitsEachLane()
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        match.FillBothLanes();
        game.World.Run(1);
        game.World.Snap("league-army-midwave");
        // The second wave is photographed as well, at its start and in the fight, and then in a
        // wide and a tall window.
        game.RunUntil(() => match.WaveNumber == 2 && match.CurrentState is PantheonFightState, 200);
        game.World.Snap("league-army");
        game.World.Run(2);
        game.World.Snap("league-army-fight");
        game.World.Snap("league-army-wide", 1280, 720);
        game.World.Snap("league-army-tall", 540, 1200);
    }

    // Its pieces fill the purse, which in a lane holds energy. The opponent is dressed alike.
    [Fact]
    public void AFullHiveGivesNoEnergy()
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13, gear: "hive+3");
        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        // Two balls are added by hand to show that the purse still fills. Exactly 2 here and 0 for
        // the opponent mean that the gear added nothing on either side.
        match.PlayerLaneLevelBehaviour.AddExperienceBalls(2);

        Assert.Equal(2, match.PlayerLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls);
        Assert.Equal(0, match.OpponentLaneLevelBehaviour.PantheonPlayerSkills.ExperienceBalls);
    }

    /// <summary>
    /// Plays up to the first fight in a game of its own and reads the attack of the first gnawer in
    /// the opponent's lane. With a charm, the coins must be there before it is bought, and it must
    /// be bought before it is equipped.
    /// </summary>
    static float AttackOfAGnawer(string? charm)
    {
        using var game = new TestGame(bind: NobodyElse.Bind).AtChapter(13);
        if (charm != null)
        {
            var slot = game.Get<IPantheonUnitsService>().GetUnitServiceItem("en_gnawer")!.AllModifierSlots[0];
            game.Get<ICoinsService>().SetAmount(300);
            slot.GetModifierServiceItem(charm)!.TryUnlock(_ => { });
            slot.EquipModifier(slot.GetModifierServiceItem(charm));
        }

        var match = game.InLeagueMatch();
        game.RunUntil(() => match.CurrentState is PantheonFightState);
        return match.OpponentLaneLevelBehaviour.UnitsContainer.EnemyUnits
            .First(unit => unit.UnitCardWithStats.UnitDefinitionId == "en_gnawer").Value(SA.Attack);
    }

    static void Equip(TestGame game, string id, string inPlaceOf)
    {
        var troops = game.Get<IPantheonUnitsService>();
        var troop = troops.GetUnitServiceItem(id)!;
        troop.TryUnlock();
        // Single demands that exactly one place holds the troop to be replaced, so a changed
        // starting line-up fails here and not later in a puzzling way. Empty places give null and
        // don't match.
        troops.AllSlots.Single(slot => slot.EquippedPantheonUnitServiceItem?.DefinitionId == inPlaceOf).EquipPantheonUnit(troop);
    }
}
