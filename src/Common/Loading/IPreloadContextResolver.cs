/*
 * Maps a scene's name to the identifier of its preload list.
 */
namespace Brimvale.Common.Loading.Preload;

public interface IPreloadContextResolver
{
    PreloadContextId Resolve(string sceneName);
}
