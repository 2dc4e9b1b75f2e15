/*
 * Lists the gear sets as rows and hands each row its set, that set's S-grade definitions and the
 * provider of the current selection.
 */
using Brimvale.Common.Gear;
using Brimvale.Engine.Injection;
using Brimvale.Engine.Interface;

namespace Brimvale.UI.Gear;

/// <summary>A row for every set that has S-grade pieces.</summary>
public sealed class GearSGradeGridScrollerDelegate(IGearService gearService, Template setPrefab,
    ISGradeSelectedItemProvider selectedItemProvider, IInstantiator instantiator) : IRowSource
{
    /// <summary>
    /// Gathered once on construction, with each set kept a single time. Row numbers in RowOf and
    /// Bind are indexes into this list.
    /// </summary>
    readonly List<IGearSetDefinition> _setsDefinitions =
        [.. gearService.SGradeGearDefinitions.Select(gear => gear.SetDefinition).Distinct()];

    public int Count => _setsDefinitions.Count;

    /// <summary>
    /// Gives -1 for a set without S-grade pieces.
    /// </summary>
    public int RowOf(IGearSetDefinition set) => _setsDefinitions.IndexOf(set);

    public SceneObject Create(int kind, SceneObject parent) => instantiator.Instantiate(setPrefab, parent);

    public void Bind(SceneObject cell, int index) => cell.GetComponent<UIGearSGradeSet>()!
        .SetData(_setsDefinitions[index], gearService.GetSGradeDefinitionsForSet(_setsDefinitions[index]), selectedItemProvider);
}
