/*
 * Instantiates each listed prefab under the unit, hands the entry's parameters to the skill found
 * on it and registers that skill with the unit as an active or passive action.
 */
namespace Brimvale.Features.Battle.Units;

/// <summary>Attaches the skills that a unit's definition lists, each with its parameters.</summary>
public sealed class UnitRuntimeSkillsApplier(IInstantiator instantiator, ILog log)
{
    public void ApplyRuntimeSkills(UnitBehaviour unit, IReadOnlyList<UnitRuntimeSkillEntry>? runtimeSkills)
    {
        foreach (var entry in runtimeSkills ?? [])
        {
            if (entry?.Prefab != null) Attach(unit, entry);
        }
    }

    void Attach(UnitBehaviour unit, UnitRuntimeSkillEntry entry)
    {
        var skillObject = instantiator.Instantiate<SceneObject>(entry.Prefab, unit.Object);
        if (skillObject.GetComponent<UnitSkillBehaviour>() is not { } skill)
        {
            // A prefab without a skill is logged and destroyed instead of throwing, so the entries
            // after it still get attached.
            log.Error($"[UnitRuntimeSkillsApplier] Prefab {skillObject.Name} does not have UnitActionBehaviour or "
                + $"UnitPassiveActionBehaviour component (unit: {unit.Object.Name}). Skipping.");
            skillObject.Destroy();
            return;
        }

        skill.SetRuntimeParams(entry.Params);
        if (skill is UnitActionBehaviour action) unit.RegisterRuntimeAction(action);
        if (skill is UnitPassiveActionBehaviour passive) unit.RegisterRuntimePassiveAction(passive);
        // Initialize may read stats, so it is not called here while the unit has no
        // UnitCardWithStats.
        if (unit.UnitCardWithStats != null) skill.Initialize(unit);
    }
}
