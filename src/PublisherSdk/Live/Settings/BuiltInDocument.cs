using Brimvale.Engine.Definitions;

namespace Zarnok.Live;

/// <summary>The document that holds when neither the server nor the cache has one: a text, or else a file of <c>content/live</c>.</summary>
public abstract class BuiltInDocument : Definition
{
    public string File = "";

    /// <summary>Empty unless a tool has put a document here.</summary>
    public abstract string Text { get; }
}

public sealed class OffersConfigSO : BuiltInDocument
{
    public string offersConfig = "";

    public override string Text => offersConfig;

    public void CacheOffersData(string data) => offersConfig = data;

    public void ClearCache() => offersConfig = "";
}

public sealed class ShopConfigSO : BuiltInDocument
{
    public string shopConfig = "";

    public override string Text => shopConfig;

    public void CacheShopData(string data) => shopConfig = data;

    public void ClearCache() => shopConfig = "";
}
