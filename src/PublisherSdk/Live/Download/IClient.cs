namespace Zarnok.Live.Core;

public interface IUrlHandler
{
    string GetURL();
}

/// <summary>Something that lives on a downloaded document.</summary>
public interface IClient
{
    /// <summary>Raised when a document has been read and taken, wherever it came from.</summary>
    event Action<ConfigResponse>? requestCompleted;

    IUrlHandler UrlHandler { get; }

    /// <summary>Of the last download; null before the first.</summary>
    ConfigResponse? ConfigResponse { get; }
}
