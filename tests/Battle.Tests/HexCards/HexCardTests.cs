using Brimvale.Features.Battle.HexCards;

namespace Brimvale.Battle.Tests;

public sealed class HexCardTests
{
    /// <summary>
    /// A row for each card that acts in a fight: who of the buyer's soldiers fights the rival, who fights the buyer, what then happens,
    /// and the number to look at. Everyone has 100 health and 10 attack.
    /// </summary>
    static readonly Dictionary<string, Row> Rows = new()
    {
        ["hx_medal"] = new("", "", null, duel => duel.Rival.Hero.Value(SA.PantheonStats.MeleeEliteEnemiesToSpawn), 1),
        ["hx_downhill"] = new("mmr", "", duel => First(duel.Rival).StartTurn(), duel => First(duel.Rival).Value(SA.MovementSpeed), 150),
        ["hx_heirloom"] = new("mmm", "", duel => Fall(duel.Rival), duel => Last(duel.Rival).Value(SA.Health), 120),
        ["hx_last"] = new("mm", "", duel => Fall(duel.Rival), duel => Last(duel.Rival).Health(), 175),
        ["hx_porridge"] = new("m", "", null, duel => First(duel.Rival).Health() + First(duel.Rival).Value(SA.Attack), 142),
        ["hx_umbrella"] = new("mMM", "", null, duel => First(duel.Rival).Value(SA.Defense), 40),
        ["hx_few"] = new("mmm", "", null, duel => First(duel.Rival).Value(SA.Health) + First(duel.Rival).Value(SA.CritChance), 155),
        ["hx_drum"] = new("m", "", null, duel => First(duel.Rival).Value(SA.MultiAttackChance), 40),
        ["hx_club"] = new("MB", "", null, duel => Last(duel.Rival).Value(SA.Attack), 16),
        ["hx_volley"] = new("r", "", null, duel => First(duel.Rival).Value(SA.ProjectileCount), 2),
        ["hx_ballista"] = new("", "mr", Turn, duel => First(duel.Own).Value(SA.MovementSpeed), 40),
        ["hx_caltrops"] = new("", "m", duel => Step(First(duel.Own), -0.35f), duel => First(duel.Own).Value(SA.StunnedStatus), 2),
        ["hx_tower"] = new("", "mmr", Turn, duel => duel.Own.Soldiers.Sum(soldier => soldier.Health()), 300 - 3 * 3),
        ["hx_ray"] = new("", "mmm", null, duel => duel.Own.Soldiers.Sum(soldier => soldier.Value(SA.Attack)), 10 + 7 + 7),
        ["hx_doll"] = new("m", "mm", duel => Fall(duel.Own), duel => First(duel.Rival).Value(SA.Health), 107),
        ["hx_smoke"] = new("", "m", null, duel => duel.Own.Hero.Value(SA.Evasion), 35),
        ["hx_gym"] = new("", "", NextWave, duel => duel.Own.Hero.Value(SA.Attack), 11.66f),
        ["hx_gnat"] = new("", "m", duel => duel.Own.Hit(duel.Own.Hero, First(duel.Own), 1), duel => duel.Own.Hero.Health(), 51),
        ["hx_coupon"] = new("", "", null, duel => duel.Own.Hero.Value(SA.PantheonStats.EnergyDiscountAmount), 1),
        ["hx_pepper"] = new("", "", null, duel => duel.Own.Energy + duel.Own.Hero.Health(), 10 + 30),
        ["hx_tea"] = new("mmm", "", null, duel => duel.Own.Hero.Health(), 60),
        ["hx_scales"] = new("", "", null, duel => duel.Own.Hero.Health(), 62),
        ["hx_straw"] = new("", "", duel => Wound(duel.Rival, 0.5f, heal: 20), duel => duel.Own.Hero.Health(), 65),
        ["hx_bell"] = new("", "mm", Brawl, duel => duel.Own.Soldiers.Sum(soldier => soldier.Health()), 193),
        ["hx_hedgehog"] = new("", "r", duel => duel.Own.Hit(First(duel.Own), duel.Own.Hero, 10), duel => First(duel.Own).Health(), 92),
        ["hx_coals"] = new("", "", null, duel => duel.Rival.Hero.Health(), 100 - 3 * 3),
        ["hx_ghost"] = new("mm", "", duel => Fall(duel.Rival), duel => duel.Rival.Hero.Health(), 96),
        ["hx_echo"] = new("", "m", duel => duel.Own.Hit(First(duel.Own), duel.Own.Hero, 10), duel => duel.Rival.Hero.Health(), 96),
        ["hx_tax"] = new("", "", null, duel => duel.Rival.Energy, 6),
        ["hx_cold"] = new("", "", null, duel => duel.Rival.Hero.Value(SA.Attack), 7.5f),
    };

    public static TheoryData<string> Cards => [.. Rows.Keys];

    [Theory]
    [MemberData(nameof(Cards))]
    public void ABoughtCardDoesWhatItSays(string card)
    {
        var (army, enemies, happens, read, expected) = Rows[card];
        using var duel = new HexDuel();
        (duel.Own.Energy, duel.Rival.Energy) = (5, card == "hx_tax" ? 7 : 3);
        duel.Rival.Hero.SetStat(SA.PantheonStats.MeleeEnemiesToSpawn, 2);
        duel.Rival.Hero.SetStat(SA.PantheonStats.SpawnedNormalEnemiesCounter, 2);
        Wound(duel.Own, 0.5f);
        duel.Own.Buy(card);
        duel.Rival.Send(army, "Defense 10");
        duel.Own.Send(enemies);
        duel.StartWave();
        happens?.Invoke(duel);
        duel.World.Run(1);
        Assert.Equal(expected, read(duel), 0.02f);
    }

    [Fact]
    public void AChanceOfAHundredPercentAlwaysActs()
    {
        using var duel = new HexDuel();
        (duel.Own.Energy, duel.Rival.Energy) = (5, 3);
        foreach (var card in (string[])["hx_totem", "hx_spark", "hx_jar", "hx_magnet"]) duel.Own.Buy(card);
        foreach (var chance in (StatAttribute[])[SA.PantheonStats.HypnosisTotemRedirectChance,
            SA.PantheonStats.EnergizedStrikeChancePerEnergy, SA.PantheonStats.ChaoticEnergyChanceToGainEnergy,
            SA.PantheonStats.EnergyStealChance]) duel.Own.Hero.SetStat(chance, 100);
        duel.Own.Send("r");
        duel.StartWave();
        duel.Own.Hero.StartTurn();
        Assert.Equal((8, 2, 1), (duel.Own.Energy, duel.Rival.Energy, duel.Own.Hero.Value(SA.ExtraAttacksConsumable)));

        var turn = duel.Own.Get<UnitsContainer>().StartRoutine(First(duel.Own).MakeTurnCoroutine());
        duel.World.RunUntil(() => turn.IsDone);
        Assert.Equal((100, true), (duel.Own.Hero.Health(), duel.Rival.Hero.Health() < 100));
    }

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
        var stat = loot switch
        {
            "hx_tower" => SA.PantheonStats.EnergyTowerSplashDmgPercentagePerEnergy,
            "hx_gym" => SA.PantheonStats.GymTrainingAtkEachWave,
            _ => SA.PantheonStats.BloodCurseLoseHpPercentage,
        };
        var (thief, victim) = (duel.Own.Hero.Value(stat), duel.Rival.Hero.Value(stat));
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
        duel.Own.Events.OnWaveOrSubWaveEnd();
        duel.Own.Hero.GetAttackable().ReviveWithHealth(50);
        Assert.Equal(35, duel.Own.Hero.Value(SA.Evasion));

        duel.Own.Hit(duel.Own.Hero, First(duel.Own), 1);
        Assert.Equal(51, duel.Own.Hero.Health());
        Fall(duel.Own);
        Assert.Equal((48.96f, 120), (duel.Own.Hero.Health(), Last(duel.Own).Value(SA.Health)));
        Step(Last(duel.Own), -0.35f);
        duel.World.Run(0.1f);
        Assert.Equal(2, Last(duel.Own).Value(SA.StunnedStatus));

        duel.EndWave();
        Assert.Equal(0, duel.Own.Hero.Value(SA.Evasion));
    }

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
        var places = tools.ConvertAll(tool => tool.VisualsContainer.Position);
        Assert.All(places, place => Assert.InRange(place.X, -5, 1));
        Assert.Equal(cards.Length, places.Distinct().Count());

        duel.StartWave();
        duel.EndWave();
        Assert.Equal(places.ConvertAll(place => place + new Vector2(6, 0)), tools.ConvertAll(tool => tool.VisualsContainer.Position));
        Assert.Equal(2 * cards.Length, duel.Own.GetComponentsInChildren<HexToolVisuals>().Count);

        duel.Own.Hide();
        Assert.All(tools, tool => Assert.False(tool.Object.ActiveInHierarchy));
    }

    sealed record Row(string Army, string Enemies, Action<HexDuel>? Happens, Func<HexDuel, float> Read, float Expected);

    static UnitBehaviour First(HexDuelLane lane) => lane.Soldiers[0];

    static UnitBehaviour Last(HexDuelLane lane) => lane.Soldiers[^1];

    static void Fall(HexDuelLane lane) => First(lane).GetAttackable().Die(shouldApplyDeathEffects: false);

    static void Turn(HexDuel duel) => duel.Own.Hero.StartTurn();

    static void Brawl(HexDuel duel)
    {
        Step(First(duel.Own), -1);
        duel.Own.Hit(First(duel.Own), duel.Own.Hero, 10);
    }

    static void NextWave(HexDuel duel)
    {
        duel.EndWave();
        duel.StartWave();
    }

    static void Step(UnitBehaviour soldier, float x) => soldier.Transform.Position = new Vector2(x, 0);

    static void Wound(HexDuelLane lane, float share, float heal = 0)
    {
        var body = lane.Hero.GetAttackable();
        body.AdjustCurrentHealthSilently(body.GetMaxHealth() * share - body.GetHealth());
        body.AddHealth(heal, showText: false, applyHealthEfficiency: true);
    }
}
