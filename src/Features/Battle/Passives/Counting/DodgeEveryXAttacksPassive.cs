using Brimvale.Features.Battle.Units;

namespace Brimvale.Features.Battle.Passives;

/// <summary>Makes every X-th hit miss. It must count before the damage is taken.</summary>
public sealed class DodgeEveryXAttacksPassive : EveryXAttacksReceivedPassives
{
    protected override void TriggerEffect(DamageInstance? damage) => damage?.IsMissed = true;
}
