/*
 * Turns an offer's tag into a typed value: Convert looks the text up, and a subclass's Read
 * handles it, missing or not.
 */
using System.Globalization;

namespace Brimvale.Features.KestrovaOffers;

public interface ITagConverter
{
    Type Produces { get; }

    object Convert(Dictionary<string, string> tags, string tagKey);
}

public abstract class TagConverter<T> : ITagConverter where T : notnull
{
    public Type Produces => typeof(T);

    public object Convert(Dictionary<string, string> tags, string tagKey) => Read(tags.GetValueOrDefault(tagKey), tagKey);

    /// <summary>
    /// Null, not 0, marks text that isn't a whole number, so callers can tell a written 0 from a
    /// missing tag.
    /// </summary>
    protected static int? WholeNumber(string? text) =>
        int.TryParse(text, NumberStyles.Integer, CultureInfo.InvariantCulture, out var number) ? number : null;

    /// <param name="text">Null if the tag is missing.</param>
    protected abstract T Read(string? text, string tagKey);
}
