/*
 * Finds a template by a unit's grade and attack type among six optional ones. Preloading and
 * releasing both walk Templates, which passes over the unset ones, so the fields must stay the
 * same between the two calls, or other templates are released than were loaded.
 */
using Brimvale.Common.Loading.Preload;

namespace Brimvale.Common.Units;

/// <summary>A chapter's templates for enemies that have none of their own.</summary>
public sealed class UnitGradeContainer
{
    public Template? NormalMeleeUnitRef;
    public Template? NormalRangeUnitRef;
    public Template? EliteMeleeUnitRef;
    public Template? EliteRangeUnitRef;
    public Template? BossMeleeUnitRef;
    public Template? BossRangeUnitRef;

    /// <summary>Those that are set, to be preloaded with the chapter.</summary>
    public IEnumerable<Template> Templates =>
        new[] { NormalMeleeUnitRef, NormalRangeUnitRef, EliteMeleeUnitRef, EliteRangeUnitRef, BossMeleeUnitRef, BossRangeUnitRef }
            .OfType<Template>();

    /// <summary>
    /// Null means that the field for the pair is unset or that the grade has none, as with Object,
    /// so callers must be ready for it.
    /// </summary>
    public Template? GetUnitSkin(UnitGradeType grade, UnitAttackType attack) => (grade, attack) switch
    {
        (UnitGradeType.Normal, UnitAttackType.Melee) => NormalMeleeUnitRef,
        (UnitGradeType.Normal, UnitAttackType.Ranged) => NormalRangeUnitRef,
        (UnitGradeType.Elite, UnitAttackType.Melee) => EliteMeleeUnitRef,
        (UnitGradeType.Elite, UnitAttackType.Ranged) => EliteRangeUnitRef,
        (UnitGradeType.Boss, UnitAttackType.Melee) => BossMeleeUnitRef,
        (UnitGradeType.Boss, UnitAttackType.Ranged) => BossRangeUnitRef,
        _ => null,
    };

    public Task PreloadAssets(IScenePreloadService service, string sceneName) => service.PreloadDynamicAsync(Templates, sceneName);

    public void ReleaseAssets(IScenePreloadService service, string sceneName)
    {
        foreach (var template in Templates) service.ReleaseDynamic(template, sceneName);
    }
}
