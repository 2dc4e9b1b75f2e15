/*
 * Opens the base repository's data object to TutorialService, which changes its flags in place.
 */
namespace Brimvale.Features.Tutorial;

public sealed class TutorialRepository(IDataHandler handler, TutorialData data) : DataRepository<TutorialData>(handler, data)
{
    public TutorialData Data => _data;
}
