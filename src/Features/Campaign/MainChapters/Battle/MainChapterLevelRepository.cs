/*
 * Binds the shared battle repository to the chapter battle's own data type; its behaviour comes
 * from the base class.
 */
using Brimvale.Common.Battle;
using Brimvale.Common.Data;

namespace Brimvale.Features.GameModes.MainChapters;

public sealed class MainChapterLevelRepository(IDataHandler handler, ChapterLevelData data, IJsonSerializer serializer)
    : BattleLevelRepository<ChapterLevelData>(handler, data, serializer);
