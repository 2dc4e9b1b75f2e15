namespace Brimvale.Common.Definitions;

/// <summary>An identifier and nothing else, which several definitions can point at and so cannot spell differently.</summary>
public sealed class DefinitionIdScriptableObject : ScriptableObjectWithId;
