using Brimvale.Features.Battle.Projectiles;

namespace Brimvale.Battle.Tests;

/// <summary>What the tests of several kits ask of an arena.</summary>
static class KitReadings
{
    /// <summary>An enemy that stands where it is told and never attacks.</summary>
    public static UnitBehaviour Post(this Arena arena, float x, float y = 0, string stats = "") =>
        arena.Enemy($"Health 1000,{stats}", at: new Vector2(x, y), basedOn: "enemy");

    public static float[] DamageTo(this Arena arena, UnitBehaviour victim) =>
        [.. arena.Hits.Where(hit => hit.Target == victim.GetAttackable()).Select(hit => hit.Damage.Rounded())];

    public static int StacksOf(this UnitBehaviour unit, string kind) => unit.UnitEffectsBehaviour.GetEffect(kind)?.StackCount ?? 0;

    public static int InTheAir(this Arena arena) => arena.Get<ProjectilesContainer>().Object.Children.Count;

    public static bool IsShowing(this Arena arena, string effect) => arena.World.Effects.Playing.Any(
        playing => playing.Recipe == arena.World.Effects.Recipes.Get(effect) && playing is { IsStopped: false, IsDone: false });
}
