namespace Game;

/// <summary>The icons that one text has in one layer; record and list come from pools.</summary>
internal sealed class MeshInfo
{
    internal List<(Rect, Sprite?)> quads = null!;

    internal static MeshInfo Get()
    {
        var mesh = Pool<MeshInfo>.Get();
        mesh.quads = ListPool<(Rect, Sprite?)>.Get();
        return mesh;
    }

    internal void Release()
    {
        ListPool<(Rect, Sprite?)>.Release(quads);
        Pool<MeshInfo>.Release(this);
    }
}
