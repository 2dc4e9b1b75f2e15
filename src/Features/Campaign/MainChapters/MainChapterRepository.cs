/*
 * Gives out the chapter data for reading and follows each change made through Change with a save.
 */
using Brimvale.Common.Data;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterRepository(IDataHandler handler, MainChapterData data) : DataRepository<MainChapterData>(handler, data)
{
    /// <summary>For reading; changes go through <see cref="Change"/>.</summary>
    public MainChapterData Data => _data;

    public void Change(Action<MainChapterData> change)
    {
        change(_data);
        Save();
    }
}
