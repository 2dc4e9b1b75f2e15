namespace Brimvale.Common.Data;

/// <summary>A service that owns a repository.</summary>
public interface IRepositoryContainer
{
    bool IsLoaded();
}
