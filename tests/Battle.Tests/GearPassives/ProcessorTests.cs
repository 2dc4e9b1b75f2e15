/*
 * Checks that stats alone give the hero these behaviours: the stages are built without passives,
 * and a script's readings are compared as one string of numbers. One test sets gear stats, one
 * writes a conditional processor's settings in markup, and one reads such a processor from a JSON
 * document. Where a script has a resume, the readings around it show what lives on in the saved
 * stats.
 */
using System.Text.RegularExpressions;
using Brimvale.Features.Battle.GearPassives;

namespace Brimvale.Battle.Tests.GearPassives;

/// <summary>The processors as every hero has them, woken by their stats.</summary>
public sealed class ProcessorTests
{
    /// <summary>
    /// Compares the kills with CurrentBalls, which the test sets to 2 as a stat of the hero. The
    /// trailing space lets further attributes follow.
    /// </summary>
    const string Watching = """ConditionStatAttribute="KillCounter" ConditionValueAttribute="CurrentBalls" """;

    /// <summary>
    /// In the first row a strike of 100 deals 150 to an untouched enemy, then 100, as 850 of 1000
    /// health is below 90 per cent. KillAttack adds 10 per cent of a base of 10 for each kill and
    /// stops at 25 per cent, hence 12.5. The volley's count outlives a resume: the third turn takes
    /// 30 health instead of 10.
    /// </summary>
    [Theory]
    [InlineData("FreshEnemyDamage 50, FreshEnemyHealth 90", "strike:100 strike:100", "damage", "150 100")]
    [InlineData("OpenerDamage 50, OpenerHealth 80", "start turn turn next turn hurt:21 next turn", "damage", "0 15 10 10 15 21 21 10")]
    [InlineData("BossOpenerDamage 50", "strike:10 boss skill:10 strike:10 strike:10", "damage", "10 10 10 15 10")]
    [InlineData("AttackPerTurn 10", "turn turn turn resume turn turn next", "Attack", "10 11 12 10 10 11 10")]
    [InlineData("KillAttack 10, KillAttackMax 25", "kill resume kill kill", "Attack", "11 11 12 12.5")]
    [InlineData("SecondWindHealth 30, SecondWindHeal 25", "hurt:69 hurt resume hurt:30", "CurrentHealth", "31 55 55 25")]
    [InlineData("VolleyTurns 3, VolleyShots 2", "turn turn resume turn turn", "enemy.CurrentHealth", "990 980 980 950 940")]
    [InlineData("CritPerDodge 2", "dodge hurt resume dodge", "CritChance", "2 2 2 4")]
    [InlineData("CritDamagePerTurn 10", "turn turn turn end", "CritDamage", "50 55 60 50")]
    [InlineData("KillCritChance 100, KillCritDamage 10", "kill resume kill", "CritDamage", "55 55 60")]
    [InlineData("WaveCritChance 100, WaveCritDamage 10", "end next end resume end", "CritDamage", "55 55 60 60 65")]
    [InlineData("CritHealChance 100, CritHeal 5", "hurt:50 strike crit", "CurrentHealth", "50 50 55")]
    [InlineData("WaveHealChance 100, WaveHeal 5", "hurt:50 next end", "CurrentHealth", "50 50 55")]
    [InlineData("FirstHitHeal 50", "self:50 hurt:20 hurt:20 next hurt:20 start hurt:20", "CurrentHealth", "50 60 40 40 20 20 30")]
    [InlineData("AttackPerCard 100", "card card resume card card card card", "Attack", "20 40 40 80 160 320 320")]
    [InlineData("TemperAttack 20, TemperHealth 50", "hurt:50 hurt hurt resume heal:10", "Attack", "10 12 12 12 10")]
    [InlineData("AlmsHeal 10, AlmsKills 2", "hurt:50 kill kill resume kill kill", "CurrentHealth", "50 50 60 60 60 70")]
    [InlineData("CallusDefence 10, CallusHits 2, Defense 100", "hurt hurt hurt resume hurt", "Defense", "100 110 110 110 120")]
    public void ALineOfGearActsAndComesThroughAResume(string stats, string script, string reading, string expected)
    {
        // Turns "AttackPerTurn 10" into "GearStats.AttackPerTurn 10". A word that begins with
        // Defense is left alone, as the last row needs the ordinary stat too; CallusDefence does
        // not begin so and gets the prefix.
        using var stage = new GearStage("", Regex.Replace(stats, @"\b(?!Defense)[A-Z]\w+", "GearStats.$0"));

        Assert.Equal(expected, stage.Play(script, reading));
    }

    /// <summary>
    /// A stack is worth 5. The first row reads 10 after "start" because that step raises two
    /// events, and "next" adds a third stack. Equal holds at exactly 2 kills; GreaterOrEqual, when
    /// accumulating, adds a stack at 2 kills and another at 3, and keeps both through a resume.
    /// </summary>
    [Theory]
    [InlineData("""ConditionType="Event" ApplyEventType="StarWave, StarSubWave" RemoveEventType="EndWave" """, "start next end", "10 15 0")]
    [InlineData("""ConditionType="Event" ApplyEventType="TargetKilled, AfterTakeDamage" MaxStacks="2" """, "kill hurt hurt", "5 10 10")]
    [InlineData(Watching + """ConditionType="StatAttributeComparison" ConditionComparisonType="Equal" """, "kill kill kill", "0 5 0")]
    [InlineData(Watching + """ConditionType="StatAttributeComparison" ConditionComparisonType="GreaterOrEqual" IsAccumulative="true" """,
        "kill kill kill resume", "0 5 10 10")]
    [InlineData(Watching + """ConditionType="StatAttributeRelative" MaxStacks="1" """, "kill kill kill kill", "0 5 5 5")]
    public void AConditionIsWrittenInDataAlone(string condition, string script, string expected)
    {
        using var stage = new GearStage("", "HealthPercent 5, CurrentBalls 2", $"""
            <Object><ConditionalAttributesProcessor _enableCheckStatAttribute="HealthPercent">
              <_statAttributeModifier StatAttribute="CritChance" StatValue="HealthPercent" /><_condition {condition} />
            </ConditionalAttributesProcessor></Object>
            """);

        Assert.Equal(expected, stage.Play(script, "CritChance"));
    }

    [Fact]
    public void AProcessorCanBeReadFromADocument()
    {
        using var stage = new GearStage("", "HealthPercent 20");
        stage.Arena.Add(stage.Hero, Assert.Single(ConditionalAttributesDeserializator.Read("""
            { "processors": [{ "Name": "heal", "EnableCheckStatAttributeName": "HealthPercent",
              "StatAttributeModifierStatValue":
                { "StatAttributeName": "CurrentHealth", "Type": "PercentAdd", "StatValueName": "HealthPercent" },
              "OverrideValueSourceStatAttribute": { "StatAttributeName": "Health", "IsOverride": true },
              "ConditionData": { "ConditionType": "Event", "ApplyEventType": "TargetKilled, SkillCardPicked" } }] }
            """)));

        // The override takes the 20 per cent from Health and not from what is left, so 70 gains 20
        // rather than 14, and the card's 20 stops at the full 100.
        Assert.Equal("70 90 100", stage.Play("hurt:30 kill card", "CurrentHealth"));
    }
}
