namespace Zarnok.Ombra;

/// <summary>The ad network's own library, whose methods are called by name.</summary>
public interface INativePlugin
{
    /// <summary>None for a method without a result.</summary>
    object? Call(string method, params object[] arguments);
}

/// <summary>What the library is given at "initialize". It calls back on a thread of its own, with one JSON object for each event.</summary>
public interface IOmbraEngineCallback
{
    void onEvent(string propsStr);
}
