/*
 * Holds cards of a two-lane duel to the numbers printed in their own descriptions. Own is the
 * buyer's lane and Rival the other; the soldiers in a lane are those who attack its hero. For most
 * cards a row says how to measure each number in a fresh duel, while cards that change how many
 * soldiers appear are counted in a real match. The remaining tests cover what no description says:
 * certain chances, theft, revives, limits and where the tools stand. The small methods at the end
 * turn health, stats and repeated tries into the shares and counts that descriptions use.
 */
using Brimvale.Battle.Tests.Promises;
using Brimvale.Features.Battle.Cards;
using Brimvale.Features.Battle.HexCards;
using Brimvale.Features.Battle.Pantheon;

namespace Brimvale.Battle.Tests;

public sealed class HexCardTests
{
    /// <summary>
    /// A row for each card with numbers in its text: who of the buyer's soldiers fights the rival, who fights the buyer, and how each
    /// number is read. Everyone begins with 100 health and speed and 10 attack and defence; the buyer has lost half his health.
    /// </summary>
    static readonly Dictionary<string, Row> Rows = new()
    {
        ["hx_medal"] = new("m", "", duel => duel.Own.Get<SkillCardBehaviourHandler>().GetPantheonPrice(duel["hx_medal"])
            / duel.Rival.Hero.Value(SA.PantheonStats.MeleeEliteEnemiesToSpawn)),
        ["hx_downhill"] = new("mmr", "", After(duel => First(duel.Rival).StartTurn(), duel => Gain(First(duel.Rival), Speed) / 2)),
        ["hx_heirloom"] = new("mmm", "", After(duel => Fall(duel.Rival), duel => Gain(Last(duel.Rival), SA.Health))),
        ["hx_last"] = new("mm", "", After(duel => Fall(duel.Rival), duel => Last(duel.Rival).Health() / 100 - 1)),
        ["hx_porridge"] = new("m", "", duel => First(duel.Rival).Health() / 100 - 1, duel => Gain(First(duel.Rival), SA.Attack)),
        ["hx_umbrella"] = new("mMM", "", duel => Gain(First(duel.Rival), SA.Defense) / 2),
        ["hx_few"] = new("m", "", duel => LargestArmy(duel, () => Gain(Last(duel.Rival), SA.Health) > 0),
            duel => Gain(First(duel.Rival), SA.Health), duel => Gain(First(duel.Rival), SA.Defense),
            duel => First(duel.Rival).Value(SA.CritChance) / 100),
        ["hx_drum"] = new("m", "", duel => First(duel.Rival).Value(SA.MultiAttackChance) / 100 / duel.Own.Energy),
        ["hx_club"] = new("MB", "", duel => Gain(Last(duel.Rival), SA.Attack)),
        ["hx_volley"] = new("r", "", duel => First(duel.Rival).Value(SA.ProjectileCount) - 1),
        ["hx_ballista"] = new("", "mmmmr", duel => Slowed(duel, 1), After(Turn, duel => -duel.Own.Soldiers.Min(Gain(Speed))),
            duel => Slowed(duel, 0.1f), duel => Enumerable.Range(1, 99).First(health => Slowed(duel, health / 100f) == 1) / 100f),
        ["hx_caltrops"] = new("", "m", After(duel => Step(First(duel.Own), -0.35f), duel => First(duel.Own).Value(SA.StunnedStatus))),
        ["hx_tower"] = new("", "mmr", After(Turn, duel => Loss(duel.Own.Soldiers) / 3 / 10 / duel.Own.Energy)),
        ["hx_ray"] = new("", "mmm", duel => duel.Own.Soldiers.Count(soldier => Gain(soldier, SA.Attack) < 0),
            duel => duel.Own.Soldiers.Min(Gain(SA.Health)), duel => duel.Own.Soldiers.Min(Gain(SA.Attack))),
        ["hx_totem"] = new("", "r", duel => Chance(duel, SA.PantheonStats.HypnosisTotemRedirectChance, () =>
        {
            // Both heroes are healed before each try. The buyer might otherwise die in the many
            // tries, and the rival's missing health must come from this one attack, since that is
            // the sign that it was redirected.
            Wound(duel.Own, 1);
            Wound(duel.Rival, 1);
            duel.Own.Turn(First(duel.Own));
            return 100 - duel.Rival.Hero.Health();
        })),
        ["hx_doll"] = new("m", "mm", After(duel => Fall(duel.Own), duel => Gain(First(duel.Rival), SA.Health)),
            After(duel => Fall(duel.Own), duel => Gain(First(duel.Rival), SA.Attack))),
        ["hx_smoke"] = new("", "m", duel => duel.Own.Hero.Value(SA.Evasion) / 100),
        ["hx_gym"] = new("", "", duel =>
        {
            // The set-up has already started one wave, so the attack is read here and the next
            // wave alone is measured: from 10 to 10.8 would be 0.08.
            var before = duel.Own.Hero.Value(SA.Attack);
            NextWave(duel);
            return duel.Own.Hero.Value(SA.Attack) / before - 1;
        }),
        ["hx_spark"] = new("", "",
            duel => Chance(duel, SA.PantheonStats.EnergizedStrikeChancePerEnergy, () => MoreAttacks(duel, energy: 1)),
            duel => MostOf(() => MoreAttacks(duel, energy: 5))),
        ["hx_gnat"] = new("", "m", duel => Healed(duel, () => duel.Own.Hit(duel.Own.Hero, First(duel.Own), 1)) / 100),
        ["hx_jar"] = new("", "", duel => Chance(duel, SA.PantheonStats.ChaoticEnergyChanceToGainEnergy, () => MoreEnergy(duel)),
            duel => MostOf(() => MoreEnergy(duel))),
        ["hx_magnet"] = new("", "", duel => Chance(duel, SA.PantheonStats.EnergyStealChance, () => MoreEnergy(duel)),
            duel => MostOf(() => MoreEnergy(duel))),
        ["hx_coupon"] = new("", "", duel =>
        {
            // The picker has to be filled with the cards first; then the price it asks is compared
            // with the card's own.
            duel.Own.Skills.InitializeSkillCardPicker(isHexCardsSelection: true, duel.Cards);
            return duel["hx_boots"].GetPantheonPrice() - duel.Own.Skills.GetSkillCardPrice(duel["hx_boots"]);
        }),
        ["hx_pepper"] = new("", "", duel => duel.Own.Energy == 10 ? 1 - duel.Own.Hero.Health() / 50 : 0),
        ["hx_tea"] = new("m", "", duel => LargestArmy(duel, () => duel.Own.Hero.Health() > 50),
            duel => duel.Own.Hero.Health() / 50 - 1),
        ["hx_scales"] = new("", "", duel => (duel.Own.Hero.Health() - 50) / 100, duel =>
        {
            // He starts from full health so that the loss is a share of 100. Healed gives a loss
            // as a negative number, hence the sign.
            Wound(duel.Own, 1);
            return -Healed(duel, () => NextWave(duel)) / 100;
        }),
        ["hx_straw"] = new("", "", duel => Healed(duel, () => Wound(duel.Rival, 0.5f, heal: 20)) / 20),
        ["hx_bell"] = new("", "mm", After(Brawl, duel => Loss(duel.Own.Soldiers) / 10)),
        ["hx_hedgehog"] = new("", "r", duel => Returned(duel), duel =>
        {
            // The second number is what one turn of the hero adds to the share returned, so the
            // same blow is measured before and after it.
            var first = Returned(duel);
            duel.Own.Turn(duel.Own.Hero);
            return Returned(duel) - first;
        }),
        ["hx_coals"] = new("", "", duel => LossOfHalf(duel, NextWave) / duel.Rival.Energy),
        ["hx_ghost"] = new("mm", "", duel => LossOfHalf(duel, _ => Fall(duel.Rival))),
        ["hx_echo"] = new("", "m", duel => LossOfHalf(duel, _ => duel.Own.Hit(First(duel.Own), duel.Own.Hero, 10))),
        ["hx_tax"] = new("", "", duel =>
        {
            // Any other energy would do as well, since only the change over the wave is returned.
            duel.Rival.Energy = 7;
            NextWave(duel);
            return duel.Rival.Energy - 7;
        }),
        ["hx_cold"] = new("", "", duel => -Gain(duel.Rival.Hero, SA.Attack) / duel.Own.Energy,
            duel => -Gain(duel.Rival.Hero, SA.Defense) / duel.Own.Energy),
    };

    /// <summary>
    /// Of whom a card that changes the armies promises a number: m and r are common soldiers, M and R elites. The buyer's, unless it
    /// says otherwise.
    /// </summary>
    static readonly Dictionary<string, string> Musters = new()
    {
        ["hx_boots"] = "m",
        ["hx_bow"] = "r",
        ["hx_gang"] = "mr",
        ["hx_veteran"] = "M",
        ["hx_marksman"] = "R",
        ["hx_twin"] = "MR",
        ["hx_coat"] = "mr",
        ["hx_shoulders"] = "mr",
        ["hx_pension"] = "MR",
        ["hx_leave"] = "mr",
        ["hx_lessons"] = "mM",
        ["hx_snapped"] = "rR",
        ["hx_desert"] = "opponent's mr",
    };

    /// <summary>
    /// The list comes from the game's own cards, so a new card whose text has numbers turns up here
    /// without being entered. It then fails until it has a row or a muster. Cards without numbers
    /// are left out.
    /// </summary>
    public static TheoryData<string> Cards
    {
        get
        {
            using var duel = new HexDuel();
            return [.. duel.Cards.Select(card => card.GetDefinitionId())
                .Where(id => !Musters.ContainsKey(id) && Promised(duel, id).Count > 0)];
        }
    }

    [Theory]
    [MemberData(nameof(Cards))]
    public void ABoughtCardDoesWhatItSays(string card)
    {
        Assert.True(Rows.TryGetValue(card, out var row), "Add a row that tells how its numbers are read.");
        // Each number gets a duel of its own, because reading one may kill soldiers, pass waves or
        // change stats that the next reading relies on.
        var measured = row.Numbers.Select(read =>
        {
            using var duel = new HexDuel();
            (duel.Own.Energy, duel.Rival.Energy) = (5, 3);
            // Gives the cards that count or price soldiers something other than zero to work with.
            duel.Rival.Hero.SetStat(SA.PantheonStats.MeleeEnemiesToSpawn, 2);
            duel.Rival.Hero.SetStat(SA.PantheonStats.SpawnedNormalEnemiesCounter, 2);
            // The buyer is at half health before he buys, so that cards that heal or harm at once
            // can be seen.
            Wound(duel.Own, 0.5f);
            duel.Own.Buy(card);
            // Soldiers come after the purchase and the wave starts last, so the card is already
            // held when they appear. Defence is set to 10 because Gain measures it against 10.
            duel.Rival.Send(row.Army, "Defense 10");
            duel.Own.Send(row.Enemies);
            duel.StartWave();
            duel.World.Run(1);
            return read(duel);
        }).ToList();

        using var table = new HexDuel();
        // The numbers must agree in count and order. The tolerance is a little over one percent,
        // which also covers a chance that was measured one step too high.
        Assert.Equal(Promised(table, card), measured, (promised, found) => Math.Abs(promised - found) < 0.011);
    }

    [Fact]
    public void ABoughtCardChangesTheArmiesAsItSays()
    {
        using var game = new TestGame().AtChapter(13);
        var match = game.InLeagueMatch();
        // Cards can be activated once the match has reached the choice of skills.
        game.RunUntil(() => match.CurrentState is PantheonSelectSkillState);
        var (own, rival, stats) = (match.PlayerLaneLevelBehaviour, match.OpponentLaneLevelBehaviour, SA.PantheonStats);
        // The same card may be offered more than once, and a repeated key would make the
        // dictionary throw.
        var cards = match.GetAllHexCards().DistinctBy(card => card.GetDefinitionId()).ToDictionary(card => card.GetDefinitionId());
        Assert.All(Musters, muster =>
        {
            // All cards share this one match, so before each of them both sides are put back to
            // two common soldiers and one elite of each kind, without a boss. With none there, a
            // card that takes soldiers away would have nothing to take.
            foreach (var hero in (UnitBehaviour[])[own.PlayerBehavior, rival.PlayerBehavior])
            {
                foreach (var soldiers in (StatAttribute[])[stats.MeleeEnemiesToSpawn, stats.RangeEnemiesToSpawn]) hero.SetStat(soldiers, 2);
                foreach (var elites in (StatAttribute[])[stats.MeleeEliteEnemiesToSpawn, stats.RangeEliteEnemiesToSpawn])
                    hero.SetStat(elites, 1);
                hero.SetStat(stats.BossEnemiesToSpawn, 0);
            }
            // The armies on the field follow the stats after a moment, so time passes before each
            // count.
            game.World.Run(0.5f);

            // Those who attack the rival are the buyer's.
            var (card, lane) = (cards[muster.Key], muster.Value.StartsWith("opponent's", StringComparison.Ordinal) ? own : rival);
            var before = Count();
            own.SkillCardBehaviourHandler.Activate(own.PlayerBehavior, card);
            game.World.Run(0.5f);
            // The difference is taken without its sign, as some cards remove soldiers. The text
            // must contain exactly this one number.
            Assert.Equal(PromisedNumber.Read(card.GetBaseDescription), [Math.Abs(Count() - before)]);

            // Counts the living, except bosses, whose letter occurs in the muster's last word:
            // "opponent's mr" looks for m and r. Every grade that is neither normal nor boss
            // counts as elite, and every attack that is not melee as ranged.
            int Count() => lane.UnitsContainer.EnemyUnits.Count(unit => !unit.IsDead()
                && PantheonUnitKind.Of(unit) is { Grade: not UnitGradeType.Boss } kind
                && muster.Value.Split(' ')[^1].Contains((kind.Grade, kind.AttackType) switch
                {
                    (UnitGradeType.Normal, UnitAttackType.Melee) => 'm',
                    (UnitGradeType.Normal, _) => 'r',
                    (_, UnitAttackType.Melee) => 'M',
                    _ => 'R',
                }));
        });
    }

    [Fact]
    public void AChanceOfAHundredPercentAlwaysActs()
    {
        using var duel = new HexDuel();
        (duel.Own.Energy, duel.Rival.Energy) = (5, 3);
        foreach (var card in (string[])["hx_totem", "hx_spark", "hx_jar", "hx_magnet"]) duel.Own.Buy(card);
        // Set after the purchases, so that the cards' own chances do not stay in force.
        foreach (var chance in (StatAttribute[])[SA.PantheonStats.HypnosisTotemRedirectChance,
            SA.PantheonStats.EnergizedStrikeChancePerEnergy, SA.PantheonStats.ChaoticEnergyChanceToGainEnergy,
            SA.PantheonStats.EnergyStealChance]) duel.Own.Hero.SetStat(chance, 100);
        duel.Own.Send("r");
        duel.StartWave();
        duel.Own.Hero.StartTurn();
        // The buyer gains three energy, from 5 to 8, while the rival loses one, from 3 to 2. The
        // start of his turn brings one extra attack.
        Assert.Equal((8, 2, 1), (duel.Own.Energy, duel.Rival.Energy, duel.Own.Hero.Value(SA.ExtraAttacksConsumable)));

        duel.Own.Turn(First(duel.Own));
        // The shooter in the buyer's lane has hit the rival: the buyer is unhurt and the rival is
        // not.
        Assert.Equal((100, true), (duel.Own.Hero.Health(), duel.Rival.Hero.Health() < 100));
    }

    /// <summary>
    /// The thief holds the stolen card beside the one that stole it, and the victim keeps the
    /// other.
    /// </summary>
    [Theory]
    [InlineData("hx_barrow", "hx_tower", "hx_gym")]
    [InlineData("hx_magpie", "hx_gym", "hx_pepper")]
    [InlineData("hx_sender", "hx_ghost", "hx_gym")]
    public void AStolenCardWorksForTheThiefAlone(string theft, string loot, string other)
    {
        using var duel = new HexDuel();
        duel.Rival.Buy(loot);
        duel.Rival.Buy(other);
        duel.Own.Buy(theft);

        Assert.Equal(($"{theft} {loot}", other), (duel.Own.HeldCards, duel.Rival.HeldCards));
        // Each stolen card is known by the stat through which it works; the last case stands for
        // hx_ghost.
        var stat = loot switch
        {
            "hx_tower" => SA.PantheonStats.EnergyTowerSplashDmgPercentagePerEnergy,
            "hx_gym" => SA.PantheonStats.GymTrainingAtkEachWave,
            _ => SA.PantheonStats.BloodCurseLoseHpPercentage,
        };
        var (thief, victim) = (duel.Own.Hero.Value(stat), duel.Rival.Hero.Value(stat));
        // Two of the cards strengthen their holder, so the stat is found on the thief and is gone
        // from the victim. The curse of hx_ghost sits on the holder's opponent, so after the theft
        // the victim bears the 4 and the thief nothing.
        Assert.Equal(loot == "hx_ghost" ? (0, 4) : (loot == "hx_tower" ? 6 : 8, 0), (thief, victim));
    }

    [Fact]
    public void CardsGoOnAfterARevive()
    {
        using var duel = new HexDuel();
        foreach (var card in (string[])["hx_ghost", "hx_heirloom"]) duel.Rival.Buy(card);
        foreach (var card in (string[])["hx_smoke", "hx_gnat", "hx_caltrops"]) duel.Own.Buy(card);
        duel.Own.Send("mmm");
        duel.StartWave();

        // The fight is left while the hero lies there, and taken up again without another beginning.
        duel.Own.Hero.GetAttackable().Die(shouldApplyDeathEffects: false);
        // The wave's end is announced but no start follows the revive, so the cards must come back
        // into force through the revive itself.
        duel.Own.Events.OnWaveOrSubWaveEnd();
        duel.Own.Hero.GetAttackable().ReviveWithHealth(50);
        Assert.Equal(35, duel.Own.Hero.Value(SA.Evasion));

        // The hit heals him by one, from 50 to 51.
        duel.Own.Hit(duel.Own.Hero, First(duel.Own), 1);
        Assert.Equal(51, duel.Own.Hero.Health());
        Fall(duel.Own);
        // The rival's curse takes 4 percent of the current health, 51 * 0.96 = 48.96, and his
        // heirloom gives a surviving soldier 20 percent more health.
        Assert.Equal((48.96f, 120), (duel.Own.Hero.Health(), Last(duel.Own).Value(SA.Health)));
        // Puts a soldier where the caltrops lie; the stun comes once the world has run a moment.
        Step(Last(duel.Own), -0.35f);
        duel.World.Run(0.1f);
        Assert.Equal(2, Last(duel.Own).Value(SA.StunnedStatus));

        duel.EndWave();
        Assert.Equal(0, duel.Own.Hero.Value(SA.Evasion));
    }

    /// <summary>
    /// Three times the loss at 10 energy would push attack and defence below zero, and a negative
    /// attack would heal. Both have to stop at zero.
    /// </summary>
    [Fact]
    public void TheColdNeverMakesABlowHeal()
    {
        using var duel = new HexDuel();
        duel.Own.Energy = 10;
        for (var i = 0; i < 3; i++) duel.Own.Buy("hx_cold");
        Assert.Equal((0, 0), (duel.Rival.Hero.Value(SA.Attack), duel.Rival.Hero.Value(SA.Defense)));
    }

    [Fact]
    public void ToolsWalkOnWithTheirHeroAndHideWithTheLane()
    {
        using var duel = new HexDuel(playerOffset: 6);
        string[] cards = ["hx_ballista", "hx_caltrops", "hx_tower", "hx_ray", "hx_totem", "hx_doll", "hx_smoke"];
        foreach (var card in cards) duel.Own.Buy(card);
        var tools = duel.Own.GetComponentsInChildren<HexToolVisuals>();
        // Keeps the positions as values, to be compared after the tools have moved.
        var places = tools.ConvertAll(tool => tool.VisualsContainer.Position);
        Assert.All(places, place => Assert.InRange(place.X, -5, 1));
        // No two tools may stand on the same spot.
        Assert.Equal(cards.Length, places.Distinct().Count());

        duel.StartWave();
        duel.EndWave();
        // One wave later each of these tools stands six further on, the offset given to the duel,
        // in the same order as before.
        Assert.Equal(places.ConvertAll(place => place + new Vector2(6, 0)), tools.ConvertAll(tool => tool.VisualsContainer.Position));
        // The lane now holds two visuals for each card.
        Assert.Equal(2 * cards.Length, duel.Own.GetComponentsInChildren<HexToolVisuals>().Count);

        duel.Own.Hide();
        Assert.All(tools, tool => Assert.False(tool.Object.ActiveInHierarchy));
    }

    /// <summary>
    /// The readers must stand in the order in which the numbers appear in the card's text, because
    /// the two lists are compared by position.
    /// </summary>
    sealed record Row(string Army, string Enemies, params Func<HexDuel, float>[] Numbers);

    static StatAttribute Speed => SA.MovementSpeed;

    static List<float> Promised(HexDuel duel, string card) => [.. PromisedNumber.Read(duel[card].GetBaseDescription)];

    /// <summary>
    /// Makes a reader that first acts and then lets a second pass, so that effects which take time
    /// are in the number.
    /// </summary>
    static Func<HexDuel, float> After(Action<HexDuel> act, Func<HexDuel, float> read) => duel =>
    {
        act(duel);
        duel.World.Run(1);
        return read(duel);
    };

    /// <summary>
    /// Change as a share of the starting value, which is 100 for health and speed and 10 for
    /// everything else: an attack of 13 gives 0.3, a speed of 80 gives -0.2.
    /// </summary>
    static float Gain(UnitBehaviour unit, StatAttribute stat) => unit.Value(stat) / (stat == SA.Health || stat == Speed ? 100 : 10) - 1;

    static Func<UnitBehaviour, float> Gain(StatAttribute stat) => unit => Gain(unit, stat);

    /// <summary>
    /// Counts the health missing from 100, so it fits soldiers that started with 100 and were not
    /// strengthened.
    /// </summary>
    static float Loss(List<UnitBehaviour> soldiers) => soldiers.Sum(soldier => 100 - soldier.Health());

    // What must be added until it never fails is what it lacks.
    static float Chance(HexDuel duel, StatAttribute chance, Func<float> gain)
    {
        // The starting chance is kept because the loop overwrites the stat. With 35 percent, 65
        // must be added until 300 tries in a row succeed, and 1 - 65 / 100 gives 0.35. At 99
        // percent such a row still happens about once in twenty, which makes the result 0.01 too
        // high. If no addition up to 99 is enough, First throws.
        var own = duel.Own.Hero.Value(chance);
        return 1 - Enumerable.Range(0, 100).First(missing =>
        {
            duel.Own.Hero.SetStat(chance, own + missing);
            return Enumerable.Range(0, 300).All(_ => gain() > 0);
        }) / 100f;
    }

    /// <summary>
    /// For effects that come by chance: among 99 tries the largest result is taken as the effect's
    /// full size.
    /// </summary>
    static float MostOf(Func<float> gain) => Enumerable.Range(0, 99).Max(_ => gain());

    /// <summary>
    /// The change in the buyer's health from an action and the second after it; negative if he lost
    /// some.
    /// </summary>
    static float Healed(HexDuel duel, Action act)
    {
        var before = duel.Own.Hero.Health();
        act();
        duel.World.Run(1);
        return duel.Own.Hero.Health() - before;
    }

    /// <summary>
    /// The rival is put at 50 first and the loss is a share of that: ending at 48 gives 0.04.
    /// </summary>
    static float LossOfHalf(HexDuel duel, Action<HexDuel> act)
    {
        Wound(duel.Rival, 0.5f);
        act(duel);
        duel.World.Run(1);
        return 1 - duel.Rival.Hero.Health() / 50;
    }

    /// <summary>
    /// Each pass adds one soldier to the one already sent, so the sizes run from 2 to 10. The last
    /// size at which the card still helps is returned; if it fails at 2, Last throws. The buyer is
    /// put back to half health each time, so that healing can be seen again.
    /// </summary>
    static float LargestArmy(HexDuel duel, Func<bool> helps) => Enumerable.Range(2, 9).TakeWhile(_ =>
    {
        Wound(duel.Own, 0.5f);
        duel.Rival.Send("m");
        NextWave(duel);
        return helps();
    }).Last();

    /// <summary>
    /// Says how many soldiers one turn slows at the given share of the hero's health. Old effects
    /// are removed first, or soldiers slowed by an earlier call would be counted again. The
    /// ballista's last number is found by raising the share until a single soldier is slowed.
    /// </summary>
    static float Slowed(HexDuel duel, float health)
    {
        Wound(duel.Own, health);
        duel.Own.Soldiers.ForEach(soldier => soldier.UnitEffectsBehaviour.RemoveAllEffects());
        Turn(duel);
        duel.World.Run(1);
        return duel.Own.Soldiers.Count(soldier => Gain(soldier, Speed) < 0);
    }

    static float MoreAttacks(HexDuel duel, int energy)
    {
        duel.Own.Energy = energy;
        // The counter is cleared so that attacks left from earlier tries are not added to this
        // one.
        duel.Own.Hero.SetStat(SA.ExtraAttacksConsumable, 0);
        duel.Own.Hero.StartTurn();
        return duel.Own.Hero.Value(SA.ExtraAttacksConsumable);
    }

    /// <summary>
    /// Both sides start each try with 5, so the rival has energy that can be taken and earlier
    /// gains do not add up.
    /// </summary>
    static float MoreEnergy(HexDuel duel)
    {
        (duel.Own.Energy, duel.Rival.Energy) = (5, 5);
        NextWave(duel);
        return duel.Own.Energy - 5;
    }

    /// <summary>
    /// The share of a blow of 10 that falls back on the soldier who dealt it: a loss of 3 gives
    /// 0.3.
    /// </summary>
    static float Returned(HexDuel duel)
    {
        var before = First(duel.Own).Health();
        duel.Own.Hit(First(duel.Own), duel.Own.Hero, 10);
        return (before - First(duel.Own).Health()) / 10;
    }

    static UnitBehaviour First(HexDuelLane lane) => lane.Soldiers[0];

    /// <summary>
    /// After Fall has struck down the first soldier, the last one is a survivor, provided that at
    /// least two were sent.
    /// </summary>
    static UnitBehaviour Last(HexDuelLane lane) => lane.Soldiers[^1];

    /// <summary>
    /// Kills without death effects, so what is measured afterwards comes from the cards that watch
    /// for a death.
    /// </summary>
    static void Fall(HexDuelLane lane) => First(lane).GetAttackable().Die(shouldApplyDeathEffects: false);

    static void Turn(HexDuel duel) => duel.Own.Hero.StartTurn();

    /// <summary>
    /// The soldier is put close to the hero before it strikes him.
    /// </summary>
    static void Brawl(HexDuel duel)
    {
        Step(First(duel.Own), -1);
        duel.Own.Hit(First(duel.Own), duel.Own.Hero, 10);
    }

    /// <summary>
    /// The running wave has to end before the next starts; cards may act at either point.
    /// </summary>
    static void NextWave(HexDuel duel)
    {
        duel.EndWave();
        duel.StartWave();
    }

    static void Step(UnitBehaviour soldier, float x) => soldier.Transform.Position = new Vector2(x, 0);

    static void Wound(HexDuelLane lane, float share, float heal = 0)
    {
        var body = lane.Hero.GetAttackable();
        // The method takes a difference and not a new value: for half of 100 at full health it is
        // 50 - 100 = -50. A share of 1 heals him fully.
        body.AdjustCurrentHealthSilently(body.GetMaxHealth() * share - body.GetHealth());
        // This healing is open and counts health efficiency, unlike the silent change above, so
        // cards that respond to healing can be measured.
        body.AddHealth(heal, showText: false, applyHealthEfficiency: true);
    }
}
