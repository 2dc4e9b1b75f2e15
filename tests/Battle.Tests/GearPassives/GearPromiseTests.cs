/*
 * Checks the numbers in the texts of gear passives by playing the passives and measuring. The test
 * walks through the passives of the definition library, and Check compares a promised number with
 * what Measure finds. Measure has three ways: a chance is tried at 100 and at 0, a number of the
 * trigger is counted in steps until it fires, and a number of the effect is reckoned from readings
 * before and after. SetUp builds a new GearStage for each measurement, and Fire and Fires play the
 * trigger's moment until the count of firings rises.
 */
using System.Globalization;
using Brimvale.Battle.Tests.Promises;
using Brimvale.Common.Gear;
using Brimvale.Engine.Definitions;

namespace Brimvale.Battle.Tests.GearPassives;

/// <summary>What the text of a passive of gear promises is what it does when its moment has come.</summary>
public sealed class GearPromiseTests
{
    /// <summary>
    /// The most times a moment is repeated while waiting for a trigger. A threshold that needs more
    /// steps is reported as never reached.
    /// </summary>
    const int MostSteps = 130;

    /// <summary>The event of a script that wakes each trigger, as often as the trigger counts.</summary>
    static readonly Dictionary<string, string> Moments = new()
    {
        ["OnChapterStart"] = "chapter",
        ["OnWaveStartTrigger"] = "start",
        ["OnWaveOrSubWaveStart"] = "start",
        ["OnPlayerClearsWave"] = "end",
        ["OnPlayerClearsWaveOrSubWave"] = "next",
        ["OnSpecificWave"] = "start",
        ["OnWaveStartOnlyOneEnemy"] = "start",
        ["OnEachTurn"] = "turn",
        ["OnEveryXTurnsTrigger"] = "turn",
        ["OnEveryXAttacks"] = "turn",
        ["OnEveryXHitsTaken"] = "hurt:0",
        ["OnEveryXKills"] = "kill",
        ["OnEveryXEvasions"] = "dodge",
        ["OnEachKill"] = "kill",
        ["OnKillTargetWithStatTrigger"] = "kill-elite",
        ["OnCrit"] = "crit",
        ["OnHeroHit"] = "hurt:0",
        ["OnHeroHitCrit"] = "hurt-crit:10",
        ["OnIncomingHitFromAttackerWithStat"] = "hurt:10",
        ["OnFirstAttackEachWave"] = "strike:100",
        ["OnFirstAttackPerWaveVsTargetWithStat"] = "strike",
        ["OnFirstCritPerWave"] = "crit:100",
        ["HitDuringFirstXTurnsTrigger"] = "hurt:0",
        ["TargetHpBelowPercent"] = "strike:10",
        ["TargetHpAbovePercentTrigger"] = "strike:10",
        ["SelfHpBelowPercentOneShot"] = "hurt",
        ["SelfHpBelowPercentSwitch"] = "hurt",
        ["SelfHpAbovePercentSwitch"] = "start",
        ["OnlyOneEnemySwitch"] = "start",
        ["EnemiesCountAtLeastSwitch"] = "spawn",
        ["BankedBallsAtLeastSwitch"] = "balls",
        ["OnSkillCardPickedTrigger"] = "card",
        ["OnEpicCardPicked"] = "epic",
        ["OnExtraSkillCardPickedTrigger"] = "extra",
        ["OnEndBcPhase"] = "leave",
        ["OnEveryBallsCollectedInBc"] = "balls",
        ["OnMultiAttackTrigger"] = "turn",
        ["OnExperienceBallsOnFloorChanged"] = "floor",
        ["OnExperienceBallsChanged"] = "balls",
    };

    /// <summary>What uses up a bonus that lasts for so many.</summary>
    static readonly Dictionary<StatAttribute, string> Uses = new()
    {
        [SA.AttackCounter] = "strike",
        [SA.ReceiveAttackCounter] = "hurt:0",
        [SA.TurnsCounter] = "turn",
        [SA.SGearEnhancementStats.NextWavesCount] = "next",
        [SA.SGearEnhancementStats.SkillCardPickCounter] = "card",
    };

    /// <summary>Numbers that need a scene of their own. <see cref="EffectTests"/> plays each of these passives.</summary>
    static readonly HashSet<string> Elsewhere =
    [
        // The blow that follows at once counts as the first.
        "gear.passive.heron-weapon-s2 {1}",
        // Lent to a blow only while it falls, so no stat tells how many are left.
        "gear.passive.briar-gloves-s3 {2}",
        // Woken by what another passive does: a blow that kills outright, a hero who gets up.
        "gear.passive.briar-weapon-s2 {0}", "gear.passive.abbey-helmet-s3 {1}",
        // Compared once, when a fight starts.
        "gear.passive.quarry-gloves-s0 {1}", "gear.passive.hive-helmet-s0 {1}",
        // Counted in balls, saved or on the floor.
        "gear.passive.hive-weapon-s0 {1}", "gear.passive.hive-armor-s2 {0}",
        "gear.passive.hive-armor-s3 {0}", "gear.passive.hive-armor-s3 {1}", "gear.passive.hive-armor-s3 {2}",
        // A drop of the board; ExperienceDropTests plays it.
        "gear.passive.hive-helmet-s3 {0}",
    ];

    /// <summary>
    /// Stats that are chances wherever they stand. CritChance is missing because it is a chance to
    /// be tried for one effect only, which Measure names itself.
    /// </summary>
    static readonly StatAttribute[] Chances =
    [
        SA.SGearEnhancementStats.StunOnHitChancePercent, SA.SelfHealChance, SA.InstaKillChance, SA.XPOnHitChance,
    ];

    [Fact]
    public void EveryNumberInATextIsWhatThePassiveDoes()
    {
        using var arena = new Arena();
        var count = 0;
        var wrong = new List<string>();
        // Faults are gathered rather than thrown, so one run names all of them.
        foreach (var (entry, bonus) in PromisedNumber.FindPassives(arena.Get<DefinitionLibrary>()))
        {
            foreach (var number in PromisedNumber.In(bonus).Where(number => !Elsewhere.Contains(number.Id)))
            {
                count++;
                if (Check(entry, number) is { } fault) wrong.Add(fault);
            }
        }
        Assert.True(wrong.Count == 0, string.Join('\n', wrong));
        // Without this the test would pass if the search found no passives or no numbers at all.
        Assert.True(count > 100, $"Found only {count} numbers.");
    }

    static string? Check(GearTriggerEffectEntry entry, PromisedNumber number)
    {
        // Health moves by whole points of a hundred.
        var noise = number.Stat == SA.HealthPercent ? 0.011 : 0.003;
        string found;
        // Anything that goes wrong while playing, such as a trigger without an entry in Moments or
        // one that never fires, becomes the fault of this number and does not stop the others.
        try
        {
            var measured = Measure(entry, number);
            // A division by zero gives no usable number, fails this comparison and is therefore
            // reported.
            if (Math.Abs(measured - number.Shown) < noise) return null;
            found = string.Create(CultureInfo.InvariantCulture, $"{measured:0.###}");
        }
        catch (Exception failure) { found = failure.Message; }
        return string.Create(CultureInfo.InvariantCulture, $"{number.Id} \"{number.Said}\" promises {number.Shown:0.###}: {found}");
    }

    static double Measure(GearTriggerEffectEntry entry, PromisedNumber number)
    {
        // A chance cannot be read from one play. It counts as kept if the thing happens at 100 and
        // does not at 0; then the promised number itself is returned, otherwise 0. This shows that
        // the parameter rules the event, not how great the chance is.
        if (Chances.Contains(number.Stat) || entry.Effect!.Id == "IncCritChanceForAttack" && number.Stat == SA.CritChance)
            return Happens(entry, number.Stat, 100) && !Happens(entry, number.Stat, 0) ? number.Shown : 0;

        using var stage = SetUp(entry, null, 0);
        // Place counts through the trigger's parameters first and then through the effect's.
        return number.Place < entry.TriggerParams.Count ? MeasureTrigger(stage, entry, number) : MeasureEffect(stage, entry, number);
    }

    // All other chances are certain.
    static GearStage SetUp(GearTriggerEffectEntry entry, StatAttribute? chance, float value)
    {
        // Each half is trimmed, as a trigger or effect without parameters would leave a blank at
        // its end.
        var stage = new GearStage($"{entry.Trigger!.Id} {Write(entry.TriggerParams)}".TrimEnd() + " > "
            + $"{entry.Effect!.Id} {Write(entry.EffectParams)}".TrimEnd());
        // A trigger that asks for a certain kind of enemy, such as IsMelee, needs the enemy to be
        // of that kind.
        var marker = entry.TriggerParams.Select(parameter => parameter.StatAttribute).FirstOrDefault();
        if (marker != null && PromiseStage.Name(marker).StartsWith("Is", StringComparison.Ordinal)) stage.Enemy.SetStat(marker, 1);
        // Defence can only be seen to fall if there is some.
        if (entry.Effect.Id == "ReduceEnemiesDefenseOnHitTargets") stage.Play("armour:100", "fired");
        if (entry.Trigger.Id == "HitDuringFirstXTurnsTrigger") stage.Play("start turn", "fired");
        if (entry.Trigger.Id == "OnSpecificWave") stage.Play($"wave:{entry.TriggerParams[0].Value}", "fired");
        // Plenty of balls, so that effects reckoned from saved balls have something to count.
        // MeasureEffect relies on this amount for its divisors.
        if (entry.EffectParams.Any(parameter => parameter.StatAttribute == SA.CurrentBalls)) stage.Play("balls:400", "fired");
        return stage;

        string Write(List<SerializableMetaStatModifier> parameters) => string.Join(", ", parameters.Select(parameter =>
        {
            // The chance under test gets the given value, other chances get 100, and the rest keep
            // their own. With no chance under test, all chances are certain.
            var amount = parameter.StatAttribute == chance ? value : Chances.Contains(parameter.StatAttribute) ? 100 : parameter.Value;
            return string.Create(CultureInfo.InvariantCulture,
                $"{PromiseStage.Name(parameter.StatAttribute).Split('.')[^1]} {parameter.Type} {amount}");
        }));
    }

    static bool Happens(GearTriggerEffectEntry entry, StatAttribute chance, float value)
    {
        using var stage = SetUp(entry, chance, value);
        // Leaves 40 of 100 health, so that any heal shows as more than 40 below.
        stage.Hero.GetAttackable().AddHealth(-60, false, false);
        if (entry.Trigger!.Id == "OnlyOneEnemySwitch") stage.Play("start", "fired");
        else Fire(stage, entry);
        // Read before the further steps, which are there for stuns and kills and not for heals.
        var health = stage.Hero.GetCurrentHealth();
        if (entry.Effect!.Id is "StunOnHitChanceForNextTurns") stage.Play("start turn", "fired");
        if (entry.Effect.Id.StartsWith("InstaKill", StringComparison.Ordinal)) stage.Play("strike", "fired");
        // One sign is enough: a dead or stunned enemy, dropped balls, a healed hero or a critical
        // last hit. At a chance of 0 none of them may be there.
        return stage.Enemy.IsDead() || stage.Enemy.IsUnitStunned() || stage.Dropped > 0 || health > 40
            || stage.Arena.Hits.Count > 0 && stage.Arena.Hits[^1].IsCrit;
    }

    static double MeasureTrigger(GearStage stage, GearTriggerEffectEntry entry, PromisedNumber number)
    {
        var moment = Moments[entry.Trigger!.Id];
        // Counts the rounds in which the hit still fires. The single bar matters: it plays the
        // turn even when the hit has fired, and without that turn the rounds would never run out.
        if (entry.Trigger.Id == "HitDuringFirstXTurnsTrigger")
            return Enumerable.Range(0, 9).TakeWhile(_ => Fires(stage, moment) | Fires(stage, "turn")).Count();

        if (number.Stat != SA.HealthPercent)
        {
            // From one firing to the next, as a bonus for the next hit must be there before that one.
            var first = Enumerable.Range(1, MostSteps).First(_ => Fires(stage, moment));
            // A switch is measured by its first firing, which is its threshold. For spawns one is
            // added for the enemy already there: a threshold of 3 is reached after 2 spawns.
            return entry.Trigger.Id.EndsWith("Switch", StringComparison.Ordinal) ? first + (moment == "spawn" ? 1 : 0)
                : Enumerable.Range(1, MostSteps).First(_ => Fires(stage, moment));
        }

        var isTarget = entry.Trigger.Id.StartsWith("Target", StringComparison.Ordinal);
        var isAbove = entry.Trigger.Id.Contains("Above");
        if (!isTarget) stage.Play("start", "fired");
        // Each hit counts as one hundredth of full health; for the enemy that is 10 of 1000.
        var hit = isTarget ? "strike:10" : "hurt";
        // For a target above a threshold the hits are counted while they fire, otherwise while
        // they do not. With a threshold of 30 percent, 70 silent hits give 1 - 0.7 = 0.3. One hit
        // more or less stays within the noise that Check allows for health.
        return 1 - Enumerable.Range(1, 99).TakeWhile(_ => Fires(stage, hit) == (isTarget && isAbove)).Count() / 100.0;
    }

    static double MeasureEffect(GearStage stage, GearTriggerEffectEntry entry, PromisedNumber number)
    {
        var (effect, stat, parameter) = (entry.Effect!.Id, number.Stat, number.Modifiers[number.Place]);
        var isPercent = parameter.ValueFormatType is StatValueFormatType.Percent or StatValueFormatType.PlusPercent;
        // Room for the heal to show. HealthPercentForChapter also has "Heal" in its name, but it
        // raises the maximum.
        if (effect.Contains("Heal") && effect != "HealthPercentForChapter") stage.Hero.GetAttackable().AddHealth(-60, false, false);
        if (effect.StartsWith("InstaKill", StringComparison.Ordinal)) stage.Play("boss", "fired");
        if (effect == "ReviveWithScalingHp")
        {
            // Readings 1 and 3 are the health after each rising. With 40 and 15 the first number
            // is 0.4, and the second, the loss per revival, is 0.25.
            var lives = stage.Play("die rise die rise", "CurrentHealth").Split(' ');
            var (first, second) =
                (double.Parse(lives[1], CultureInfo.InvariantCulture), double.Parse(lives[3], CultureInfo.InvariantCulture));
            return (number.Place == 0 ? first : first - second) / 100;
        }

        // These two work from the start of a wave, so they are measured backwards: read while on,
        // then switched off by a second enemy or by a loss of 99 health, and read again as the
        // value before.
        var isOn = entry.Trigger!.Id is "OnlyOneEnemySwitch" or "SelfHpAbovePercentSwitch";
        if (isOn) stage.Play("start", "fired");
        var on = Read();
        if (isOn) stage.Play(entry.Trigger.Id == "OnlyOneEnemySwitch" ? "spawn" : "hurt:99", "fired");
        var before = isOn ? Read() : Fire(stage, entry, Read);
        var after = isOn ? on : Read();

        // Counts the enemy's lost turns: the first one that hurts the hero ends the row. With
        // readings 100, 100, 90 the answer is 2. It needs a hero at full health, which is why many
        // moments hurt for 0.
        if (stat == SA.SGearEnhancementStats.StunTurns)
            return Enumerable.Range(0, 9).First(_ => stage.Play("enemy-turn", "CurrentHealth") != "100");
        if (Uses.TryGetValue(stat, out var use))
        {
            // The same counter is used up by hits taken here, not by the hero's own.
            if (effect.Contains("Incoming")) use = "hurt:0";
            return Enumerable.Range(1, 30).First(_ =>
            {
                stage.Play(use, "fired");
                return Read() <= before + 0.0001;
            });
        }
        if (stat == SA.SGearEnhancementStats.MaxStacksCount)
        {
            // The saved balls give all stacks at once, so the gain is divided by a step of 2
            // percent: 10 to 12 attack is 0.2, or 10 stacks.
            if (entry.EffectParams.Exists(each => each.StatAttribute == SA.CurrentBalls)) return (after - before) / before / 0.02;
            for (var i = 0; i < 60; i++) Fire(stage, entry);
            // After many more firings the stacks are full. A percentage promises the whole gain,
            // so 10 to 13 is 0.3; otherwise the whole gain is divided by that of one firing, so
            // 10, 15 and then 40 make 6 stacks.
            return isPercent ? Read() / before - 1 : (Read() - before) / (after - before);
        }

        // Some effects give their step several times at once, and the text promises a single step.
        var times = effect == "HeroStatPerEnemyWhileActive" ? stage.Arena.Attackables.AliveEnemyAttackables.Count
            : effect is "AddStatPerBankedBallsForWave" ? 8 : effect is "HealPerBankedBallsForWaveStart" ? 4 : 1;
        // These effects have flat parameters that nevertheless act as shares of the damage or
        // defence, so they are measured as a ratio: 100 to 150 is 0.5.
        var isShare = parameter.Type != StatModType.Flat
            || effect is "AddDamagePercentToCurrentHit" or "BonusDamageIfHpAbove" or "ReduceEnemiesDefenseOnHitTargets";
        return (!isShare
            ? (after - before) * (isPercent ? 0.01 : 1) : after / before - 1) / times;

        // Scales each reading so that one point is one percent. Damage reckoned from the hero's 10
        // attack, or from a hit of 10, is multiplied by 10, and what follows a critical hit is
        // divided by its factor of 1.5. For a count of turns, hits or stacks the stat of the
        // effect's first parameter is read, so the stat that is granted has to stand first.
        double Read() => effect switch
        {
            "HealSelfHpPercent" or "ChanceToHealSelfHpPercent" or "HealPerBankedBallsForWaveStart" => (double)stage.Hero.GetCurrentHealth(),
            "HealPercentOfTriggeredDamage" => (double)stage.Hero.GetCurrentHealth() / 1.5,
            "HealthPercentForChapter" => (double)stage.Hero.GetMaxHealth(),
            "EnsureMinBalls" => double.Parse(stage.Play("look", "balls"), CultureInfo.InvariantCulture),
            "AoePctOfAttack" => stage.Arena.Hits.Where(hit => hit.DamageTags.Contains(stage.Arena.Tags.DamageWithoutDropBallsOnHit))
                .Select(hit => (double)hit.Damage * 10).LastOrDefault(),
            "ReturnDamageOnThisHit" or "ReturnDamageOnCritTakenThisHit" => (double)(1000 - stage.Enemy.GetCurrentHealth()) * 10
                / (effect == "ReturnDamageOnThisHit" ? 1 : 1.5),
            "AddDamagePercentToCurrentHit" or "BonusDamageIfHpAbove" =>
                stage.Arena.Hits.Count == 0 ? 100 : (double)stage.Arena.Hits[^1].Damage,
            "ReduceEnemiesDefenseOnHitTargets" => (double)stage.Enemy.GetStat(SA.Defense),
            _ => (double)(effect.StartsWith("ApplyStatsTo", StringComparison.Ordinal) ? stage.Enemy : stage.Hero).GetStat(
                Uses.ContainsKey(stat) || stat == SA.SGearEnhancementStats.MaxStacksCount || stat == SA.CurrentBalls
                    ? entry.EffectParams[0].StatAttribute : stat),
        };
    }

    // Gives what was read just before it fired.
    static double Fire(GearStage stage, GearTriggerEffectEntry entry, Func<double>? read = null)
    {
        for (var i = 0; i < MostSteps; i++)
        {
            var before = read?.Invoke() ?? 0;
            // A turn uses up the extra attack, so it is given again before each try.
            if (entry.Trigger!.Id == "OnMultiAttackTrigger") stage.Hero.SetStat(SA.ExtraAttacksConsumable, 1);
            if (Fires(stage, Moments[entry.Trigger.Id])) return before;
        }
        throw new InvalidOperationException($"{entry.Trigger!.Id} never fires.");
    }

    static bool Fires(GearStage stage, string moment)
    {
        // Compares the firings of all effects on the stage, so several firings in one moment still
        // count as one yes.
        var before = stage.Effects.Sum(effect => effect.FiredCount);
        stage.Play(moment, "fired");
        return stage.Effects.Sum(effect => effect.FiredCount) > before;
    }
}
