using Newtonsoft.Json.Linq;

namespace Brimvale.GameServer;

/// <summary>A live document as records. They are made once for each change of the file, and nobody may change them.</summary>
sealed class LiveTable<T> where T : class
{
    readonly LiveDocument _document;
    volatile T? _rows;

    /// <param name="read">Throws <see cref="LiveDocument.Mistake"/> for what can't be used; the last good records then stay.</param>
    public LiveTable(GameServerSettings settings, string fileName, Func<JObject, T> read) =>
        _document = new LiveDocument(settings, fileName, document => _rows = read(document));

    public T Rows
    {
        get
        {
            _document.Renew();
            return _rows!;
        }
    }
}
