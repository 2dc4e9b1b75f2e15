namespace Brimvale.Features.Battle.Units;

// The steps in which the target sends damage back and softens the blow.
public sealed partial class DamageInstance
{
    const int MinDamageReceived = 10;
    const int MaxDamageReduction = 90;

    public void ResolveReturnDamage()
    {
        _factory.Events.OnBeforeDamageInstanceReturnDamageResolved(this);
        if (!CanBeReturned || DamageSource == null) return;

        var percent = TargetStat(SA.ReturnDamage);
        if (percent <= 0) return;

        if (TargetStat(SA.ReturnDamageToAll) <= 0)
        {
            ReturnDamageTo(DamageSource, percent);
            return;
        }

        // A copy, because one returned hit may take several receivers off the list.
        var receivers = _factory.Attackables.GetOpposingAttackablesByType(Target.UnitType).ToArray();
        for (var i = receivers.Length - 1; i >= 0; i--) ReturnDamageTo(receivers[i], percent);
    }

    /// <summary>The target sends that share of the damage on to somebody.</summary>
    public void ReturnDamageTo(AttackableBehaviour receiver, BigFloat percent)
    {
        var returned = _factory.Create(Target, receiver, GetReturnedAmount(receiver, percent), Tags.DamageWithoutDropBallsOnHit);
        returned.InitChangeHealthPreset();
        returned.IgnoreHitAnimation = true;
        if (AttackableBehaviour.IsAlive(receiver)) _factory.Events.OnDamageReturned(returned);
        returned.ResolveDamage();
    }

    BigFloat GetReturnedAmount(AttackableBehaviour receiver, BigFloat percent)
    {
        if (receiver.GetStat(SA.BossStats.HighDamageReduction) > 0) return TargetStat(SA.Attack);

        var returnsAll = _factory.Random.Range(0f, 1f) < TargetStat(SA.ReturnDamageFullDamageChance) / 100;
        return returnsAll ? Damage : Damage * percent / 100;
    }

    public void ResolveDamageReduction()
    {
        if (!CanBeBlocked) return;

        ProcessDefense();
        if (SourceStat(SA.SwordAttack) > 0) LowerBy(TargetStat(SA.MeleeDefence));
        if (SourceStat(SA.ProjectileAttack) > 0) LowerBy(TargetStat(SA.RangedDefence));

        Damage *= BigFloat.Max(TargetStat(SA.DamageReceivedMultiply), MinDamageReceived) / 100;
        Damage *= 1 - BigFloat.Min(TargetStat(SA.DamageReduction), MaxDamageReduction) / 100;

        if (SourceStat(SA.IsBoss) > 0) LowerBy(TargetStat(SA.BossDamageReduction));
        if (IsCrit && RollIfAny(TargetStat(SA.ChanceToBlockCrit))) Damage = 0;
    }

    void ProcessDefense()
    {
        var defence = TargetStat(SA.Defense);
        var weakening = SourceStat(SA.ReduceEnemiesDefence);
        if (weakening > 0) defence *= 1 - weakening / 100;

        var critDefence = TargetStat(SA.DefenceFromCrits);
        if (IsCrit && critDefence > 0) defence *= 1 + critDefence / 100;

        // Defence is weighed against the target's own base health, so it means the same in every chapter.
        var toughness = Target.StatsContainer.GetStat(SA.Health).BaseValue / _factory.Difficulty.GetArmorInfluence();

        // Rust eats more than there is: below zero, defence would first multiply the damage and then stop all of it.
        var divisor = toughness + BigFloat.Max(defence, 0) * GetArmorShareKept();
        if (divisor != 0) Damage *= toughness / divisor;
        if (Damage < 0) Damage = 0;
    }

    float GetArmorShareKept()
    {
        if (SourceStatsContainer?.GetStatDontCreate(SA.ArmorPenetration) is { } penetration && penetration.Value > 0)
            IgnoreArmorPercentage = Math.Clamp(MathF.Max(IgnoreArmorPercentage, (float)penetration.Value), 0, 100);

        return RollIfAny(SourceStat(SA.ChanceToPierceArmor)) ? 0 : Math.Clamp(1 - IgnoreArmorPercentage / 100, 0, 1);
    }

    bool RollIfAny(BigFloat chance) => chance > 0 && _factory.Random.RollPercent(chance);

    // A hero's own and a whole set's come to more than everything, and the blow would heal.
    void LowerBy(BigFloat percent)
    {
        if (percent > 0) Damage *= 1 - BigFloat.Min(percent, MaxDamageReduction) / 100;
    }
}
