/*
 * Collects the parts of one request in a chain: a factory picks verb and path, then the With and
 * Query methods change this same object and return it. BackendHttpClient reads the result when it
 * sends.
 */
using System.Globalization;

namespace BackendHttp;

/// <summary>How one operation travels: verb, path, query, credentials and body.</summary>
sealed class ApiCall(HttpMethod method, string path)
{
    /// <summary>
    /// Each pair ends in "&amp;", so the finished query does too: "a=1&amp;b=2&amp;".
    /// </summary>
    string _query = "";

    public HttpMethod Method { get; } = method;
    public object? Body { get; private set; }
    public bool UsesServerKey { get; private set; }
    public string PathAndQuery => _query.Length == 0 ? path : $"{path}?{_query}";

    /// <summary>Account calls carry tokens, passwords, codes and device ids, which no log may show.</summary>
    public bool CarriesSecrets => path.Split('/') is [_, _, "account" or "link" or "login" or "codegen", ..];

    public static ApiCall Get(string path) => new(HttpMethod.Get, path);
    public static ApiCall Post(string path) => new(HttpMethod.Post, path);
    public static ApiCall Put(string path) => new(HttpMethod.Put, path);
    public static ApiCall Delete(string path) => new(HttpMethod.Delete, path);

    public ApiCall WithServerKey()
    {
        UsesServerKey = true;
        return this;
    }

    public ApiCall WithBody(object? body)
    {
        Body = body;
        return this;
    }

    /// <summary>
    /// Null adds nothing, while an empty value adds "key=". The value is escaped, the key is not.
    /// </summary>
    public ApiCall Query(string key, string? value)
    {
        if (value != null) _query += $"{key}={Uri.EscapeDataString(value)}&";
        return this;
    }

    public ApiCall Query(string key, long? value) => Query(key, value?.ToString(CultureInfo.InvariantCulture));

    /// <summary>
    /// Spelled out because bool.ToString would give "True".
    /// </summary>
    public ApiCall Query(string key, bool? value) => Query(key, value switch { true => "true", false => "false", null => null });

    /// <summary>
    /// Repeats the key for each value: "id=a&amp;id=b&amp;". A null or empty list adds nothing.
    /// </summary>
    public ApiCall Query(string key, List<string>? values)
    {
        foreach (var value in values ?? []) Query(key, value);
        return this;
    }
}
