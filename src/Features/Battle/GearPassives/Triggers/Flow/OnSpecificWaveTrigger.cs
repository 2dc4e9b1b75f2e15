using Brimvale.Common.Campaign;

namespace Brimvale.Features.Battle.GearPassives;

/// <summary>At the start of each fight of the wave with that index. The first wave cannot be chosen.</summary>
public sealed class OnSpecificWaveTrigger(IMainChaptersBattleService battle) : RuntimeTriggerBase
{
    protected override void Initialize() =>
        Listen.FightStart(() => FireIf((int)Value(Keys.TriggerWaveIndex) is var wave and > 0 && wave == battle.GetWaveIndex()));
}
