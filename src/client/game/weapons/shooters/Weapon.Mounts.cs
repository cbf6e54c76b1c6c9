namespace Game;

/// <content>Beams and flames, which a weapon makes once and keeps on its fire points.</content>
public abstract partial class Weapon
{
    /// <summary>The speed of what needs no time for its way.</summary>
    protected const float atOnce = 9999;

    /// <summary>Ships that are only shown have no use for beams.</summary>
    protected bool isInBattle => _myUnit != null && _myUnit.hideFlagBattleEnable;

    /// <summary>Makes a beam or flame on each of the first fire points; null stands for one that can't be made.</summary>
    protected T?[] Mount<T>(string defaultType, int count, Action<T> init) where T : Component
    {
        if (bulletType == "") bulletType = defaultType;
        var mounted = new T?[Math.Min(count, _firePoints.Count)];
        for (var i = 0; i < mounted.Length; i++)
        {
            mounted[i] = MountOn<T>(_firePoints[i]);
            if (mounted[i] != null) init(mounted[i]!);
        }
        return mounted;
    }

    /// <summary>Puts beams on the weapon, which strike without a flight.</summary>
    protected internal T?[] MountBeams<T>(string defaultType, int count, Action<T> init) where T : Component
    {
        _attackInfo!.bulletSpeed = atOnce;
        return Mount(defaultType, count, init);
    }

    private T? MountOn<T>(SceneObject point) where T : Component
    {
        if (typeof(T).IsAssignableTo(typeof(IBulletFix))) return BulletManager.CreateBulletFix(bulletType, _myUnit, point) as T;
        if (BulletManager.CreateUnmanaged(bulletType, _myUnit) is not { } place) return null;
        place.SetParent(point, keepWorld: false);
        (place.localPosition, place.localAngles) = (new Vector3(0, 0, -1), Vector3.zero);
        return place.Get<T>();
    }

    /// <summary>The locked target while it lives.</summary>
    protected internal Unit? liveTarget => lockedTarget.Living() is { isAlive: true } target ? target : null;

    protected static void PlayBeamSound(QXAudio sound = QXAudio.FireLance) => QXAudioPlayer.Play(sound, loop: false, 1);
}
