namespace Zarnok.Dialwise.Core;

/// <summary>Facts about this player that go with a request for the remote configuration, which may depend on them.</summary>
public interface IDialwiseFilledVariables
{
    Dictionary<string, string> GetParameters();
}
