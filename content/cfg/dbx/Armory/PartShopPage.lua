-- The way from the part shop to the forge.
PartShopPage = Lobby.Class()

function PartShopPage:OnForge()
    QXAudioPlayer.PlayOneShot(QXAudio.UIMenuSwitch)
    Lobby.Show("Armory", "Forge")
end
