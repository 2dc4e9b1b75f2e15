/*
 * Measures Suna's fire skills, mostly by forcing one chance to 100 and leaving the rest to the
 * stage's default. The shield's stages have functions of their own, since its effect shows when
 * hits are taken.
 */
using static Brimvale.Battle.Tests.CardTrials;

namespace Brimvale.Battle.Tests.Promises;

static partial class PromiseStages
{
    static Dictionary<string, PromiseStage> Suna => new()
    {
        ["SkillCastExtraChance"] = new(Stats: "SunnaFireWaveChance 1,SunnaFireShieldChance 0", Noise: 0.06),
        ["SunnaSunBladeDamage"] = new(Stats: "SunnaSunBladeChance 100"),
        ["SunnaFireWaveDamage"] = new(Stats: "SunnaFireWaveChance 100"),
        ["SunnaFireShieldChance"] = new(table => EachTurn(table, table.Hero.UnitEffectsBehaviour.RemoveAllEffects), Rounds: 0),
        ["SunnaFireShieldHitAmount"] = new(Swallowed, "SunnaFireShieldChance 100", Rounds: 0),
        ["SunnaFireShieldExplosionDamage"] = new(table =>
        {
            // Called for what it does to the table, not for its result: the explosion can be found
            // among the skill hits only afterwards. The last hit on the foe counts, and none gives
            // 0.
            Swallowed(table);
            return Skills(table).Where(hit => hit.Target == Foe(table).GetAttackable())
                .Select(hit => (double)hit.Damage / 1000).LastOrDefault();
        }, "SunnaFireShieldChance 100,SunnaFireWaveChance 0,SunnaBurnDamage 0", Rounds: 0, Before: Near),
    };
}
