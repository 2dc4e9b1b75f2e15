namespace Brimvale.Common.Units;

/// <summary>A hero, pet, league unit or boss that panels can show alive.</summary>
public interface IDisplayableUnitDefinition
{
    string GetDisplayUnitDefinitionId();

    /// <summary>The name of its character drawing, as content/animation/families.json lists it.</summary>
    string GetDisplayUnitDrawing();

    string GetDisplayUnitName();
}
