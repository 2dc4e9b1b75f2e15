namespace Zarnok.Dialwise.Core;

/// <summary>How a request ended.</summary>
/// <param name="Path">Its address without the query, which is all of it that belongs in a log.</param>
/// <param name="Error">Empty after a success.</param>
/// <param name="ResponseCode">0 if nothing was answered.</param>
public sealed record WebAnswer(string Path, string Error, long ResponseCode = 0, string Text = "", ulong DownloadedBytes = 0)
{
    public bool HasTimedOut { get; init; }
}

public sealed record Header(string name, string value)
{
    /// <summary>Any other header is left out of its request.</summary>
    public bool IsPlain => !string.IsNullOrEmpty(value) && value.All(letter => char.IsAsciiLetterOrDigit(letter) || letter is '-' or ' ');
}
