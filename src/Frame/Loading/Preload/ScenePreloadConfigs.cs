using Brimvale.Common.Loading.Preload;
using Brimvale.Engine.Definitions;

namespace Brimvale.Features.Loading.Preload;

/// <summary>The templates that every scene of a context needs at once.</summary>
public sealed class ScenePreloadProfile
{
    public PreloadContextId ContextId;
    public List<Template> Prefabs = [];
}

/// <summary>All profiles; of two for one context the later holds.</summary>
public sealed class ScenePreloadRegistry : Definition
{
    public List<ScenePreloadProfile> Profiles = [];

    public ScenePreloadProfile? Get(PreloadContextId contextId) => Profiles.FindLast(profile => profile.ContextId == contextId);
}

public sealed class ScenePreloadContextEntry
{
    public string SceneName = "";
    public PreloadContextId ContextId;
}

/// <summary>Which scene has which context; of two entries for one name the later holds.</summary>
public sealed class ScenePreloadContextMap : Definition
{
    public List<ScenePreloadContextEntry> Entries = [];
}

public sealed class SceneNamePreloadContextResolver(ScenePreloadContextMap contextMap) : IPreloadContextResolver
{
    public PreloadContextId Resolve(string sceneName) =>
        contextMap.Entries.FindLast(entry => entry.SceneName == sceneName)?.ContextId ?? PreloadContextId.None;
}
