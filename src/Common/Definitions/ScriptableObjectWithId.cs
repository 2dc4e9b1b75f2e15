using Brimvale.Engine.Definitions;

namespace Brimvale.Common.Definitions;

/// <summary>The base of every definition that saves refer to by its identifier.</summary>
public abstract class ScriptableObjectWithId : Definition, IDefinitionIdProvider
{
    public string GetDefinitionId() => Id;

    /// <summary>For a definition made in code; one from a file has its identifier already.</summary>
    public void SetDefinitionId(string id) => Id = id;
}
