namespace Brimvale.Common.Definitions;

/// <summary>A designer definition with the identifier by which saves and other definitions refer to it.</summary>
public interface IDefinitionIdProvider
{
    string GetDefinitionId();
}
