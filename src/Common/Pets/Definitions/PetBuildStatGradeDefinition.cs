using Brimvale.Common.Definitions;

namespace Brimvale.Common.Pets;

/// <summary>How good a rolled stat is, from D to SS.</summary>
public interface IPetBuildStatGradeDefinition : IDefinitionIdProvider
{
    string GradeSymbol { get; }
    Color Color { get; }
}

public sealed class PetBuildStatGradeDefinition : ScriptableObjectWithId, IPetBuildStatGradeDefinition
{
    string _gradeSymbol = "";
    Color _color;

    public string GradeSymbol => _gradeSymbol;
    public Color Color => _color;
}
