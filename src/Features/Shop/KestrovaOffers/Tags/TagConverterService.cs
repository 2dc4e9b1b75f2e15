namespace Brimvale.Features.KestrovaOffers;

/// <summary>Reads a tag of a live offer as the type that is asked for. A missing or wrong tag gives that type's default.</summary>
public interface ITagConverterService
{
    T Convert<T>(Dictionary<string, string> tags, string tagKey);
}

public sealed class TagConverterService : ITagConverterService
{
    readonly Dictionary<Type, ITagConverter> _converters = [];

    public TagConverterService(List<ITagConverter> converters) =>
        converters.ForEach(converter => _converters[converter.Produces] = converter);

    public T Convert<T>(Dictionary<string, string> tags, string tagKey) => _converters.TryGetValue(typeof(T), out var converter)
        ? (T)converter.Convert(tags, tagKey)
        : throw new NotSupportedException($"TagConversionService does not support type {typeof(T).Name}.");
}
