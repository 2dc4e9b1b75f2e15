using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.HeroKits.Suna;

/// <summary>By chance Suna wraps herself in fire that swallows so many hits. More casts make more charges.</summary>
public sealed class SunnaFireShield : WardSkillAction
{
    protected override StatAttribute Chance => SA.SunnaFireShieldChance;

    protected override int CountCharges() =>
        (int)MathF.Round(CountCasts(SA.SunnaMulticastAmount) * (float)Unit.GetStat(SA.SunnaFireShieldHitAmount));

    protected override StatusEffectParameters CreateEffect(int charges, int mostCharges, WardRecord? record) =>
        new FireShieldEffectParameters(charges, mostCharges);
}
