using Brimvale.Common.Definitions;

namespace Brimvale.Features.Pantheon;

static class Duplicates
{
    /// <summary>Refuses a designers' list that names the same definition twice: saves could not tell its entries apart.</summary>
    public static void Refuse<T>(List<T> definitions, string list) where T : IDefinitionIdProvider
    {
        var ids = definitions.ConvertAll(definition => definition.GetDefinitionId());
        var second = ids.FindIndex(id => id != "" && ids.IndexOf(id) != ids.LastIndexOf(id));
        if (second < 0) return;
        var (first, last) = (second, ids.LastIndexOf(ids[second]));
        throw new FormatException($"Duplicate id {ids[first]}:{ids[last]} indexes ({first}={last}) found in {list}");
    }
}
