/*
 * Checks that pools hand out freed objects again: the static pool of scene objects, which goes by
 * the template's name, the timer that frees a finished effect, and a pool component for several
 * kinds. Each test starts from a restarted engine and frees and gets objects in a fixed order,
 * because the order decides which one comes back.
 */
namespace ClientTests;

public class PoolTests
{
    public PoolTests() => Engine.Restart();

    [Fact]
    public void AFreedObjectIsUsedAgainByTheNameOfItsTemplate()
    {
        var template = SceneObject.NewTemplate("Icon");
        Assert.Null(KestGameObjectPool.Get(template));
        KestGameObjectPool.Init(null);
        var (first, second) = (KestGameObjectPool.Get(template)!, KestGameObjectPool.Get(template)!);
        Assert.Equal(("Icon", true), (second.name, first != second));

        KestGameObjectPool.Free(first);
        // Freeing twice must store the object once, or the two later Gets would hand it to two
        // users.
        KestGameObjectPool.Free(first);
        Assert.Equal((false, new Vector3(999999, 999999)), (first.activeSelf, first.position));
        Assert.Same(first, KestGameObjectPool.Get(template));
        Assert.True(first.activeSelf);
        Assert.NotSame(first, KestGameObjectPool.Get(template));

        KestGameObjectPool.Free(first);
        KestGameObjectPool.Free(second);
        // A pooled object can be destroyed from outside; Get has to pass over it and give the next
        // one.
        EngineObject.DestroyNow(first);
        Assert.Same(second, KestGameObjectPool.Get(template));
    }

    [Fact]
    public void AnEffectGoesBackWhenItHasRunOnce()
    {
        KestGameObjectPool.Init(null);
        var effect = new SceneObject("Spark");
        // The particle system must be there before the timer is added, since the timer takes its
        // duration from it.
        effect.Add<ParticleSystem>().duration = 2;
        var timer = effect.Add<KestGameObjectPool_PSAutoFree>();
        Assert.Equal(2, timer.maxDuration);
        // 1.9 seconds leave the effect active; three more frames take it past its 2 seconds.
        for (var i = 0; i < 19; i++) Engine.Frame(0.1f);
        Assert.True(effect.activeSelf);
        for (var i = 0; i < 3; i++) Engine.Frame(0.1f);
        Assert.False(effect.activeSelf);
    }

    private sealed record Shot(int kind) : IKestRecyclableObject_Id
    {
        public int GetTypeId() => kind;
    }

    private sealed class Shots : KestRecyclableObjectPool_MB_MultiId<Shot>
    {
        /// <summary>
        /// The pool passes the kind as text, so it is parsed back into a number.
        /// </summary>
        protected override Shot New(string typeId) => new(int.Parse(typeId));
        protected override void Reuse(Shot obj) { }
        protected override void Unuse(Shot obj) { }
    }

    [Fact]
    public void APoolOfSeveralKindsGivesTheOldestOfTheKind()
    {
        var pool = new SceneObject("Pool").Add<Shots>();
        // Three kinds are 0 to 2, so freeing kind 7 is ignored and asking for 3 or -1 gives null.
        pool.Init(3);
        var (a, b) = (pool.Get(2)!, new Shot(2));
        Assert.Equal(2, a.kind);
        pool.Free(a);
        pool.Free(a);
        pool.Free(b);
        pool.Free(new Shot(7));
        // The first freed comes out first. Since a was freed twice but stored once, the next Get
        // gives b.
        Assert.Same(a, pool.Get(2));
        Assert.Same(b, pool.Get(2));
        Assert.Null(pool.Get(3));
        Assert.Null(pool.Get(-1));
    }
}
