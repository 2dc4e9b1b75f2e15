namespace Brimvale.Engine.Injection;

/// <summary>A binding is missing, ambiguous or circular.</summary>
public sealed class InjectionException(string message) : Exception(message);
